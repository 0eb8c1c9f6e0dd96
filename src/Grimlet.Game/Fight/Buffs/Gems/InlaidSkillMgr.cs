/*
 * Turns the gems of a gun into skill objects and runs them. Init releases the previous skills,
 * then GenerateSkill takes the records from GemsOf, builds a skill for each through CreateSkill
 * and starts it. OnUpdate passes scene time on to the skills, and Release ends them. Volley gems
 * lower the shared damage factor while they start.
 */
namespace Grimlet.Game;

/// <summary>The skills of the gems in a main gun, with the trial gem standing in for one of its kind. It sits on the gun's node.</summary>
public sealed class InlaidSkillMgr : Component
{
    private readonly List<BaseInlaidSkill> m_InlaidSkills = [];

    private float m_AtkWeekVal = 1;

    public void Init(string wpnName)
    {
        Release();
        // Has to come before GenerateSkill, because volley gems multiply into the factor during
        // their Init.
        m_AtkWeekVal = 1;
        GenerateSkill(wpnName);
    }

    /// <summary>
    /// Destroy lets a BuffGem take its buff off the hero. The damage factor stays as it is until
    /// the next Init.
    /// </summary>
    public void Release()
    {
        m_InlaidSkills.ForEach(skill => skill.Destroy());
        m_InlaidSkills.Clear();
    }

    /// <summary>
    /// Cuts compound: gems of 80 and 50 percent leave 0.4.
    /// </summary>
    public void MultiplyAtkWeak(float atkWeakval) => m_AtkWeekVal *= atkWeakval;

    /// <summary>The factor on the gun's damage that pays for extra bullets.</summary>
    public float GetAtkWeakVal() => m_AtkWeekVal;

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        if (dt <= 0)
            return;

        foreach (var skill in m_InlaidSkills)
            skill.Update(dt);
    }

    private static List<ItemItem> GemsOf(string wpnName)
    {
        // OfType drops the nulls of gems that have no item record.
        var gems = Weapons.GetInlaidGemList(wpnName).Select(Tables.ItemData.Get).OfType<ItemItem>().ToList();
        int trialId = Managers.GetGemMgr().TryGem;
        if (trialId <= 0)
            return gems;

        if (Tables.ItemData.Get(trialId) is not { } trial)
        {
            Log.Warning($"The trial gem {trialId} has no item record.");
            return gems;
        }
        // The trial gem replaces the first gem of its showtype, or joins as an extra if there is
        // none.
        int place = gems.FindIndex(gem => gem.showtype == trial.showtype);
        if (place < 0)
            gems.Add(trial);
        else
            gems[place] = trial;
        return gems;
    }

    private static BaseInlaidSkill? CreateSkill(int kind) => kind switch
    {
        901 => new Gem901(),
        902 => new Gem902(),
        903 => new Gem903(),
        904 => new Gem904(),
        905 => new Gem905(),
        906 => new Gem906(),
        907 => new Gem907(),
        908 => new Gem908(),
        909 => new Gem909(),
        910 => new Gem910(),
        911 => new Gem911(),
        912 => new Gem912(),
        913 => new Gem913(),
        914 => new Gem914(),
        915 => new Gem915(),
        916 => new Gem916(),
        917 => new Gem917(),
        918 => new Gem918(),
        919 => new Gem919(),
        _ => null,
    };

    private void GenerateSkill(string wpnName)
    {
        foreach (var gem in GemsOf(wpnName))
        {
            if (CreateSkill(gem.showtype) is not { } skill)
            {
                Log.Warning($"Item {gem.id} is of kind {gem.showtype}, which has no gem skill.");
                continue;
            }
            // The record must be set before Init, which reads its numbers through Params.
            skill.SetGemItem(gem);
            m_InlaidSkills.Add(skill);
            skill.Init(this);
        }
    }
}
