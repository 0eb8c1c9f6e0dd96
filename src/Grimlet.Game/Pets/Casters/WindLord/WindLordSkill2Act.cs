namespace Grimlet.Game;

/// <summary>A small tornado that ploughs through everything in its way.</summary>
public sealed class WindLordSkill2Act() : SingleShotAct<TornadoBullet>(GameConstVal.Skill01, releaseDelay: 0.4f, animTime: 1.3f);
