/*
 * Places an arrow on the left or right edge of the screen, turns it towards a target and labels it
 * with the distance. Each call of PointArrowAngleChange sets the whole state afresh, choosing
 * between a plain body and one that carries an objective's icon.
 */
namespace Grimlet.Game;

/// <summary>The arrow that runs along the screen's two sides and points at the objective's target.</summary>
public sealed class FightUI_EdgeArrow : Widget
{
    /// <summary>How far the usual fight camera is turned against the map.</summary>
    private const float UsualTurn = 27.5f;

    private const float HalfTurn = 180f;

    [Bind] private Node m_RightTop = null!, m_RightBottom = null!, m_LeftTop = null!, m_LeftBottom = null!;
    [Bind] private Node m_ArrowBg = null!, m_RotateNode = null!, m_ArrowPointBg = null!, m_RotateNodePoint = null!;
    [Bind] private Text m_Distance = null!, m_DistancePoint = null!;
    [Bind] private Node m_battery = null!, m_capture = null!, m_monster = null!, m_property = null!, m_copter = null!;

    /// <summary>
    /// Read on every call, so a change of scene or camera counts from the next report.
    /// </summary>
    private static float CameraTurn => Global.gApp.CurScene is EOChallengeFightScene challenge && challenge.IsTaFangCamera() ? 0f : UsualTurn;

    /// <param name="angle">From the map's up to the target, counter-clockwise; a negative one hides the arrow.</param>
    public void PointArrowAngleChange(float angle, string disTip, FightTaskUiType arrowType)
    {
        Node.Active = angle >= 0f;
        if (angle < 0f)
            return;

        // Turns the angle into one that starts at the screen's bottom and stays below 360. With
        // the usual camera, 0 becomes 207.5 and 200 becomes 47.5.
        float fromBottom = (angle + HalfTurn + CameraTurn) % 360f;
        bool plain = arrowType is FightTaskUiType.Empty or FightTaskUiType.KillMonstersGuardCrystal
            or FightTaskUiType.CountDownGuardCrystalMode;
        var (body, pointer, distance) = plain
            ? (m_ArrowBg, m_RotateNode, m_Distance)
            : (m_ArrowPointBg, m_RotateNodePoint, m_DistancePoint);
        m_ArrowBg.Active = plain;
        m_ArrowPointBg.Active = !plain;
        // Below 180 the arrow climbs the right side, and from 180 on it descends the left. So 47.5
        // lies about 0.26 of the way up on the right, and 207.5 about 0.15 of the way down on the
        // left.
        body.Position = fromBottom < HalfTurn
            ? Vector3.Lerp(m_RightBottom.Position, m_RightTop.Position, fromBottom / HalfTurn)
            : Vector3.Lerp(m_LeftTop.Position, m_LeftBottom.Position, fromBottom / HalfTurn - 1f);
        pointer.LocalAngle = fromBottom;
        distance.Value = disTip;

        // At most one icon is on; the plain types match none.
        m_monster.Active = arrowType == FightTaskUiType.KillApointMonster;
        m_capture.Active = arrowType == FightTaskUiType.ArrivePoint;
        m_battery.Active = arrowType == FightTaskUiType.ActiveTurret;
        m_property.Active = arrowType == FightTaskUiType.CollectProp;
        m_copter.Active = arrowType == FightTaskUiType.ArriveHelicopter;
    }
}
