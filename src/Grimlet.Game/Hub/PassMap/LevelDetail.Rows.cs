namespace Grimlet.Game;

// The rows of a chapter: two passes each, or one that wins a weapon.
public sealed partial class LevelDetail
{
    private const int SceneryVariants = 3;

    /// <summary>The scenery whose effect belongs to one of its pictures instead of to every few passes.</summary>
    private const int FixedEffectScenery = 4;

    private const int FixedEffectVariant = 2;

    /// <summary>The effects over the passes' pictures, by their scenery.</summary>
    [Tunable] private Dictionary<string, string> m_DtEffectDtc = [];

    /// <summary>The effects over the chapters' pictures, by the picture's number.</summary>
    [Tunable] private Dictionary<string, string> m_IconEffectDtc = [];

    [Bind] private LevelDetail_step m_step = null!;
    [Bind] private LevelDetail_progress m_progress = null!;
    [Bind] private LevelDetail_gun m_gun = null!;

    private LevelDetail_step? m_CurrentStep;
    private Node? m_CurrentRow;
    private int m_BgIndex;
    private int m_CellsUntilEffect;

    /// <summary>The crates belong to the normal line. Beside hard passes the same ones would stand a second time.</summary>
    private static QuestItem? CrateAt(int serial) => !PassSerials.OnNormalLine
        ? null
        : Tables.QuestTypeMapData.GetValueOrDefault(QuestConst.TYPE_LEVEL_DETAIL)?.Find(quest => (int)quest.condition[1] == serial);

    /// <summary>The weapon in a pass's crate or, where it has no crate, the one that winning it unlocks.</summary>
    private static ItemItem? WeaponAt(int serial)
    {
        if (CrateAt(serial) is { } crate)
            return Tables.ItemData.Get((int)crate.award[0]) is { } award && ItemTypeConstVal.isWeapon(award.showtype) ? award : null;

        return !PassSerials.OnNormalLine ? null : ItemTypeConstVal.WeaponTypes.SelectMany(kind => Tables.ItemTypeMapData[kind])
            .FirstOrDefault(weapon => weapon.opencondition is [FilterTypeConstVal.PASS_ID, var unlock] && (int)unlock == serial);
    }

    private static TRow Copy<TRow>(TRow sample, Node parent, string name) where TRow : Component
    {
        var row = sample.Node.Clone(parent);
        row.Name = name;
        row.Active = true;
        return row.Require<TRow>();
    }

    /// <summary>Puts a chapter's header above those that are there.</summary>
    private LevelDetail_step AddHeader(int stepId)
    {
        var lastPass = Tables.PassData[Passes.GetPassStep()[stepId]];
        var header = Copy(m_step, m_ScrollView.Content.Node, $"Step{stepId + 1}");
        header.Node.MoveToFirst();
        header.Show(lastPass, m_IconEffectDtc.GetValueOrDefault(PassSerials.ArtNumber(lastPass)));
        return header;
    }

    private LevelDetail_step ShowStepUI(int stepId)
    {
        int baseId = PassSerials.BaseId;
        int first = stepId == 0 ? 1 : Passes.GetPassStep()[stepId - 1] - baseId + 1;
        int last = Passes.GetPassStep()[stepId] - baseId;
        var step = AddHeader(stepId);
        step.ShowRange(first, last);

        LevelDetail_progress? halfFilled = null;
        int bends = 0;
        for (int serial = first; serial <= last; serial++)
        {
            var pass = Tables.PassData[baseId + serial];
            Node place;
            if (WeaponAt(serial) is { } weapon)
            {
                var row = Copy(m_gun, step.Rows, $"Pass{serial}");
                row.Show(pass, weapon);
                (place, halfFilled) = (row.Node, null);
            }
            else
            {
                var row = halfFilled ?? Copy(m_progress, step.Rows, m_progress.Node.Name);
                if (halfFilled is null)
                    row.ShowRoad(pass, $"bend{1 + bends++ % 2}");
                var cell = row.Add(pass, CrateAt(serial));
                ShowScenery(cell, pass, hasCrate: CrateAt(serial) is not null);
                (place, halfFilled) = (cell.Node, halfFilled is null ? row : null);
            }

            if (pass.id == Passes.GetMaxPassId())
                place.GetInParents<RoadRow>()?.EndRoad(won: pass.id < PassSerials.FirstUnwonId);
            if (pass == PassSerials.CurrentOrLast)
                (m_CurrentStep, m_CurrentRow) = (step, place);
        }

        return step;
    }

    private void ShowScenery(PassCell cell, PassItem pass, bool hasCrate)
    {
        int variant = ++m_BgIndex % SceneryVariants + 1;
        bool withEffect = pass.dtType == FixedEffectScenery ? !hasCrate && variant == FixedEffectVariant : --m_CellsUntilEffect < 0;
        if (m_CellsUntilEffect < 0)
            m_CellsUntilEffect = Rng.Range(1, 3);

        string picture = Tip.Format(CommonResourceConstVal.LEVEL_DETAIL_BG_PATH, pass.dtType, variant);
        cell.ShowScenery(picture, withEffect ? m_DtEffectDtc.GetValueOrDefault($"{pass.dtType}") : null);
    }
}
