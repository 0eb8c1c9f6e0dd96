namespace Grimlet.Game;

/// <summary>What monsters, their acts and their projectiles reach for in the fight around them.</summary>
internal static class Arena
{
    /// <summary>The running fight, if there is one.</summary>
    public static FightScene? Scene => Global.gApp.CurScene as FightScene;

    public static void Play(Sound? sound) => Global.gApp.gAudioSource.PlayOneShot(sound);

    /// <summary>Makes an object that belongs to the fight rather than to whoever made it.</summary>
    public static Node Spawn(Template template, Vector3 position) =>
        template.Instantiate(Global.gApp.gBulletNode, node => node.LocalPosition = position);

    /// <inheritdoc cref="Spawn(Template, Vector3)"/>
    public static Node Spawn(string path, Vector3 position)
    {
        var node = Attach(path, Global.gApp.gBulletNode);
        node.Position = position;
        return node;
    }

    /// <summary>Makes a projectile, which its own start will place.</summary>
    public static T Spawn<T>(Template template) where T : BaseBullet => template.Instantiate(Global.gApp.gBulletNode).Require<T>();

    /// <summary>Makes an object that rides on another.</summary>
    public static Node Attach(string path, Node parent) => Global.gApp.gResMgr.InstantiateObj(path, parent);

    public static EffectNode? ShowPooled(string name, Vector3 position)
    {
        var effect = Global.gApp.gGameCtrl.EffectCache.GetEffect(name);
        effect?.Node.Position = position;
        return effect;
    }

    /// <summary>Hangs a pooled effect on a node, where it stays until it is stopped.</summary>
    public static EffectNode? HoldPooled(string name, Node parent)
    {
        const float longBeforeItsEnd = -9_999_999f;
        var effect = ShowPooled(name, parent.Position);
        effect?.Node.SetParent(parent, keepWorldPose: true);
        effect?.SetCurTime(longBeforeItsEnd);
        return effect;
    }

    /// <summary>The live monsters that are nearer to a point than the range.</summary>
    public static List<Monster> MonstersNear(Vector3 point, float range)
    {
        List<Monster> near = [];
        foreach (var monster in FightScene.Current.GetWaveMgr().Monsters)
        {
            if (Vector3.Distance(monster.Node.Position, point) < range)
                near.Add(monster);
        }

        return near;
    }

    /// <summary>Whether a collider is the hero's damage range or his vehicle.</summary>
    public static bool IsHero(Collider other) =>
        other.IsAlive() && other.Node.Tag is GameConstVal.DamageRangeTag or GameConstVal.CarrierTag;
}
