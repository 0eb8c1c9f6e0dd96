namespace Grimlet.Game;

/// <summary>Where an interrupted daily challenge resumes, and how often it was won.</summary>
public class ChallengeBreakDTO
{
    public int passedTimes;
    public int leftRebornTimes = -1;
    public int challengeId;
    public int waveSeed = -1;
    public double posX;
    public double posY;

    /// <summary>The fight's progress at the checkpoint; 0 for none.</summary>
    public double curProgress;

    public double roleHp;

    /// <summary>The gem on loan until the run ends; 0 for none.</summary>
    public int trialGem;

    /// <summary>The fight buffs taken for the run, until it ends.</summary>
    public List<int> fightBuffs = [];

    public void ClearChallengeData()
    {
        posX = posY = curProgress = roleHp = 0;
        leftRebornTimes = waveSeed = -1;
        trialGem = 0;
        fightBuffs.Clear();
    }

    public void EndChallengePass() => ClearChallengeData();

    public void CalcChallengeData(bool win)
    {
        if (win)
            passedTimes++;
        ClearChallengeData();
    }

    /// <summary>Takes a checkpoint of the running challenge, when it has come further than the last one.</summary>
    public bool RecordChallengePass()
    {
        if (Global.gApp.CurScene is not IChallengeFight fight)
            return false;

        double progress = fight.GetFightProgress();
        if (progress < 1 || progress <= curProgress)
            return false;

        curProgress = progress;
        roleHp = fight.HeroHp;
        leftRebornTimes = fight.HeroRevivesLeft;
        posX = fight.HeroPosition.X;
        posY = fight.HeroPosition.Y;
        if (waveSeed < 0)
            waveSeed = fight.WaveSeed;
        return true;
    }
}
