namespace Grimlet.Game;

/// <summary>Plays a story dialogue between two portraits, a line for each tap. Its argument is the dialogue's id as text.</summary>
public sealed class DialogueUI : BaseUi
{
    private const string BlankColor = "#7A7979FF";
    private const int LeftSpeaker = 1;
    private const int RightSpeaker = 2;

    [Bind] private Node m_ShowNode = null!, m_nextIcon = null!, m_lastIcon = null!;
    [Bind] private Button m_BgBtn = null!;
    [Bind] private Image m_person1 = null!, m_person2 = null!;
    [Bind] private Text m_tip = null!, m_SpeakerName = null!;
    [Bind] private UiRect m_Speaker = null!;

    /// <summary>The tip with the name of the person in each portrait.</summary>
    [Tunable] private Dictionary<string, int> m_Names = [];

    /// <summary>The portrait that goes by the player's own name once there is one.</summary>
    [Tunable] private string m_PlayerPortrait = "";

    /// <summary>How far the name plate lies from the middle, towards the speaker.</summary>
    [Tunable] private float m_PlateOffset = 270f;

    private DialogueItem m_Dialogue = null!;
    private Action? m_Action;
    private int m_Index;

    /// <summary>
    /// Plays a dialogue, after the one that is running if there is one, and then goes on; at once, if it cannot be played.
    /// </summary>
    public static void Play(string dialogueId, Action? then = null) => AfterRunning(() =>
    {
        Panels.OpenPanel(Wndid.DialogueUI, dialogueId);
        if (Panels.GetOpenPanelCompent<DialogueUI>(Wndid.DialogueUI) is { } dialogue)
            dialogue.SetAciton(then);
        else
            then?.Invoke();
    });

    /// <inheritdoc cref="Play(string, Action?)"/>
    public static void Play(int dialogueId, Action? then = null) => Play($"{dialogueId}", then);

    /// <summary>Goes on once the running dialogue is over; at once, if there is none.</summary>
    private static void AfterRunning(Action then)
    {
        if (Panels.GetOpenPanelCompent<DialogueUI>(Wndid.DialogueUI) is { } running)
            running.m_Action += () => AfterRunning(then);
        else
            then();
    }

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        Log.Info("对话id = " + arg);
        m_ShowNode.Active = false;
        if (Find(arg as string) is not { } dialogue)
        {
            TouchClose();
            return;
        }

        m_Dialogue = dialogue;
        After(dialogue.startDelay, () =>
        {
            m_ShowNode.Active = true;
            UIFresh();
            m_BgBtn.OnClick(UIFresh);
        });
    }

    public void SetAciton(Action? action) => m_Action = action;

    /// <summary>Shows the next line, or ends the dialogue when none is left.</summary>
    public void UIFresh()
    {
        if (m_Index >= m_Dialogue.dialogues.Length)
        {
            m_BgBtn.Interactable = false;
            After(m_Dialogue.actionDelay, End);
            return;
        }

        int speaker = m_Dialogue.speakPerson.ElementAtOrDefault(m_Index);
        ShowPortrait(m_person1, m_Dialogue.person1, silent: speaker == RightSpeaker);
        ShowPortrait(m_person2, m_Dialogue.person2, silent: speaker == LeftSpeaker);
        ShowSpeaker(speaker);
        m_tip.Tip = m_Dialogue.dialogues[m_Index++];
        m_nextIcon.Active = m_Index < m_Dialogue.dialogues.Length;
        m_lastIcon.Active = !m_nextIcon.Active;
    }

    /// <summary>Who steers with the keys finds the next line there, too.</summary>
    protected override void OnUpdate()
    {
        if (m_ShowNode.Active && m_BgBtn.Interactable && (Input.WasPressed(Key.Space) || Input.WasPressed(Key.Enter)))
            UIFresh();
    }

    private static DialogueItem? Find(string? idText)
    {
        if (!int.TryParse(idText, out int id) || Tables.DialogueConfig.Get(id) is not { } dialogue)
        {
            Log.Error($"对话id非法 = {idText}");
            return null;
        }

        bool Fits(string[] portraits) => portraits.Length == 0 || portraits.Length == dialogue.dialogues.Length;
        if (Fits(dialogue.person1) && Fits(dialogue.person2))
            return dialogue;

        Log.Error($"对话id = {idText}配置数组的长度不一");
        return null;
    }

    /// <summary>Dims whoever is silent. A thing that is talked about stays bright.</summary>
    private void ShowPortrait(Image portrait, string[] sprites, bool silent)
    {
        string? sprite = sprites.ElementAtOrDefault(m_Index);
        portrait.Node.Active = !string.IsNullOrEmpty(sprite);
        if (portrait.Node.Active)
            portrait.SetSprite(sprite == m_PlayerPortrait ? Misc.Face : sprite!);
        portrait.Color = ColorUtil.GetSpecialColor(silent && m_Names.ContainsKey(sprite ?? ""), BlankColor);
    }

    private void ShowSpeaker(int speaker)
    {
        string[] portraits = speaker switch { LeftSpeaker => m_Dialogue.person1, RightSpeaker => m_Dialogue.person2, _ => [] };
        string portrait = portraits.ElementAtOrDefault(m_Index) ?? "";
        string playerName = portrait == m_PlayerPortrait ? Managers.GetBaseAttrMgr().Name : "";
        m_SpeakerName.Value = playerName.Length > 0 ? playerName : Tip.Text(m_Names.GetValueOrDefault(portrait));
        m_Speaker.Node.Active = m_SpeakerName.Value.Length > 0;
        m_Speaker.AnchoredPosition = m_Speaker.AnchoredPosition with { X = speaker == LeftSpeaker ? -m_PlateOffset : m_PlateOffset };
    }

    private void End()
    {
        TouchClose();
        m_Action?.Invoke();
    }
}
