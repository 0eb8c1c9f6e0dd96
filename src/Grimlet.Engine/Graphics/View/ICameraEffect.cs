namespace Grimlet.Engine;

/// <summary>A component on a camera's node that lays something over that camera's finished picture.</summary>
public interface ICameraEffect
{
    void Draw(Camera camera, QuadStream screen);
}
