namespace Grimlet.Game;

/// <summary>Something in the camp that explains itself when it is tapped.</summary>
public interface ICampSight
{
    void Explain();
}
