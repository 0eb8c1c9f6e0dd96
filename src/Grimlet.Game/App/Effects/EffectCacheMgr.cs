namespace Grimlet.Game;

/// <summary>The pool of short visual effects, by effect name. A caller places the effect it gets; the effect returns by itself.</summary>
public sealed class EffectCacheMgr
{
    private readonly Dictionary<string, List<EffectNode>> m_EffectCache = [];
    private readonly Dictionary<string, List<EffectNode>> m_UsedEffectCache = [];

    /// <summary>A playing effect of that name; none for an unknown name.</summary>
    public EffectNode? GetEffect(string name) => GetEffect(name, int.MaxValue, true);

    /// <summary>
    /// As <see cref="GetEffect(string)"/>, but with <paramref name="createLimit"/> in use it gives none, or restarts the oldest.
    /// </summary>
    public EffectNode? GetEffect(string name, int createLimit, bool limitReturnNull)
    {
        var free = Living(m_EffectCache, name);
        var used = Living(m_UsedEffectCache, name);
        if (free.Count == 0 && used.Count >= createLimit)
        {
            var oldest = limitReturnNull || used.Count == 0 ? null : used[0];
            oldest?.Init();
            return oldest;
        }

        var effect = free.Count > 0 ? free[0] : CreateEffect(name);
        if (effect is null)
            return null;

        free.Remove(effect);
        SignToUsed(name, effect);
        effect.Init();
        return effect;
    }

    /// <summary>Makes effects in advance, unless more than <paramref name="maxCount"/> (when above 0) are free already.</summary>
    public void CacheEffect(string name, int count, int maxCount = 0)
    {
        if (maxCount > 0 && Living(m_EffectCache, name).Count > maxCount)
            return;

        for (int i = 0; i < count && CreateEffect(name) is { } effect; i++)
            Recycle(name, effect);
    }

    public int GetUsedEffectCount(string name) => Living(m_UsedEffectCache, name).Count;

    public EffectNode? CreateEffect(string name)
    {
        if (!EffectConfig.EffectPath.TryGetValue(name, out string? path))
        {
            Log.Error($"There is no effect '{name}'.");
            return null;
        }

        var node = Global.gApp.gResMgr.InstantiateObj(path, Global.gApp.gBulletNode);
        if (node.Get<EffectNode>() is not { } effect)
        {
            Log.Error($"The effect '{path}' has no {nameof(EffectNode)}.");
            node.Destroy();
            return null;
        }

        effect.SetName(name);
        return effect;
    }

    public void Recycle(string name, EffectNode effectNode)
    {
        SignToUnused(name, effectNode);
        effectNode.Node.SetParent(Global.gApp.gBulletNode, keepWorldPose: true);
        effectNode.Node.Position = App.ParkingSpot;

        // An effect that ran out by itself may be stopped again by whoever asked for it.
        var free = Living(m_EffectCache, name);
        if (!free.Contains(effectNode))
            free.Add(effectNode);
    }

    public void SignToUsed(string name, EffectNode effectNode) => Living(m_UsedEffectCache, name).Add(effectNode);

    public void SignToUnused(string name, EffectNode effectNode) => Living(m_UsedEffectCache, name).Remove(effectNode);

    /// <summary>Forgets every effect; the objects go with the bullet parent.</summary>
    public void Clear()
    {
        m_EffectCache.Clear();
        m_UsedEffectCache.Clear();
    }

    /// <summary>The list of a name, rid of effects that were destroyed with whatever they hung on.</summary>
    private static List<EffectNode> Living(Dictionary<string, List<EffectNode>> lists, string name)
    {
        if (!lists.TryGetValue(name, out var effects))
            lists[name] = effects = [];
        effects.RemoveAll(static effect => !effect.IsAlive());
        return effects;
    }
}
