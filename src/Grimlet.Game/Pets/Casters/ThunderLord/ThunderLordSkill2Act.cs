namespace Grimlet.Game;

/// <summary>A ball of lightning that bursts on the first thing it meets.</summary>
public sealed class ThunderLordSkill2Act() : SingleShotAct<EleCrossBowBullet>(GameConstVal.Skill01, releaseDelay: 0.3f, animTime: 1.5f);
