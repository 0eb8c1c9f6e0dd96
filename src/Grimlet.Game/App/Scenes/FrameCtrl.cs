namespace Grimlet.Game;

/// <summary>Steps one scene. The first frame is left out, since the level's nodes arrive only at its end.</summary>
public class FrameCtrl(BaseScene scene, RenderMgr? renderMgr)
{
    private float m_WorldTime;

    public void Init()
    {
        scene.Init();
        renderMgr?.Init();
    }

    public virtual void Update(float dt)
    {
        bool firstFrame = m_WorldTime <= 0f;
        m_WorldTime += dt;
        if (!firstFrame)
            scene.Update(dt);
    }

    public virtual void OnDestroy()
    {
        scene.OnDestroy();
        renderMgr?.OnDestroy();
    }

    public BaseScene GetScene() => scene;

    public RenderMgr? GetRenderMgr() => renderMgr;

    public float GetWroldTime() => m_WorldTime;
}

/// <summary>Steps the hub.</summary>
public sealed class MainFrameCtrl(BaseScene scene, RenderMgr? renderMgr = null) : FrameCtrl(scene, renderMgr);

/// <summary>Steps a fight.</summary>
public sealed class FightFrameCtrl(BaseScene scene, RenderMgr? renderMgr = null) : FrameCtrl(scene, renderMgr);

/// <summary>A hook for drawing that lives as long as a scene.</summary>
public class RenderMgr
{
    public virtual void Init()
    {
    }

    public virtual void OnDestroy()
    {
    }
}

/// <summary>A fight's drawing hook.</summary>
public sealed class RenderFightMgr : RenderMgr;
