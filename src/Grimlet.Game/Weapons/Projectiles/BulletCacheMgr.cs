namespace Grimlet.Game;

/// <summary>The pool of the frequent projectiles, by their <see cref="BulletConfig"/> names.</summary>
public sealed class BulletCacheMgr
{
    private readonly Dictionary<string, Queue<BaseBullet>> m_BulletNodeCache = [];

    /// <summary>The longest-parked projectile of that name, or a new one. The caller's <c>Init</c> wakes it.</summary>
    public BaseBullet GetBullet(string name)
    {
        var parked = Parked(name);
        while (parked.TryDequeue(out var bullet))
        {
            if (bullet.IsAlive())
                return bullet;
        }

        return CreateBullet(name);
    }

    public BaseBullet CreateBullet(string name)
    {
        var bullet = Projectile.Make<BaseBullet>(BulletConfig.BulletPath[name]);
        bullet.SetName(name);
        return bullet;
    }

    public void Recycle(string name, BaseBullet bulletNode)
    {
        if (bulletNode.Node.Parent != Global.gApp.gBulletNode)
            bulletNode.Node.SetParent(Global.gApp.gBulletNode);
        bulletNode.Node.Position = App.ParkingSpot;
        Parked(name).Enqueue(bulletNode);
    }

    /// <summary>Makes projectiles in advance, unless more than <paramref name="maxCount"/> (when above 0) are parked already.</summary>
    public void CacheBullet(string name, int count, int maxCount)
    {
        if (maxCount > 0 && Parked(name).Count > maxCount)
            return;

        for (int i = 0; i < count; i++)
        {
            var bullet = CreateBullet(name);
            bullet.InitForCache();
            Recycle(name, bullet);
        }
    }

    /// <summary>Forgets every projectile; the objects go with the bullet node.</summary>
    public void Clear() => m_BulletNodeCache.Clear();

    private Queue<BaseBullet> Parked(string name)
    {
        if (!m_BulletNodeCache.TryGetValue(name, out var parked))
            m_BulletNodeCache[name] = parked = [];
        return parked;
    }
}
