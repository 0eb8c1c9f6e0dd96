/*
 * Divides story time between a teller, who loops through Tell, and listeners, who keep the base
 * Attend and turn towards the first seat.
 */
namespace Grimlet.Game;

/// <summary>In the first seat, tells one story after another; in any other, listens.</summary>
public sealed class TaletellingBhvr(NPCBhvrBase activity, NpcBehavior npc, int seat) : ActivityBhvr(activity, npc, seat)
{
    /// <summary>
    /// One second shorter than SentencePause, so a sentence is gone before the next appears, yet
    /// longer than LineSeconds, up to which a bubble may stay hidden for lack of room.
    /// </summary>
    private const float SentenceSeconds = 4.5f;
    private const float SentencePause = 5.5f;
    private const float StoryPause = 5f;
    private const float HushSeconds = 2f;
    private const float BowSeconds = 3f;

    protected override bool Sits => true;

    protected override Vector3 Facing => Leads ? base.Facing : Activity.Seats[0].Position - Seat.Position;

    protected override string RestState => Leads ? NPCBhvrBase.Sit_Talking : NPCBhvrBase.Sit_Idle;

    protected override int[] Lines() => Words.taletellingWords;

    protected override float? Gesture() => Play(NPCBhvrBase.Sit_Warm, WarmSeconds);

    protected override IEnumerable<float> Attend() => Leads ? Tell() : base.Attend();

    protected override IEnumerable<float> Close()
    {
        yield return HushSeconds;
        yield return Leads ? Play(NPCBhvrBase.Sit_Idle, BowSeconds) : CheerOrApplaud();
    }

    /// <summary>
    /// Has no end of its own, so whoever steps it has to stop. After a story's last sentence
    /// appears, 5.5 + 5 = 10.5 seconds pass before the next pick, which may be the same story.
    /// </summary>
    private IEnumerable<float> Tell()
    {
        while (true)
        {
            foreach (int sentence in Rng.Pick(Tables.CampStoryConfig.items).wordIds)
            {
                Say([sentence], SentenceSeconds);
                yield return SentencePause;
            }

            yield return StoryPause;
        }
    }
}
