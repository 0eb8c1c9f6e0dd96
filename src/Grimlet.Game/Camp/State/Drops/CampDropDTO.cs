namespace Grimlet.Game;

/// <summary>The saved drops on the camp's ground, and today's videos for more. Moments are wall-clock milliseconds.</summary>
public class CampDropDTO
{
    public List<CampResDTO> DropRes = [];
    public double lastFreshTime;
    public double lastDropResAdShowTime;
    public int dropResAdWatchTimes;

    public bool PickUpRes(CampResDTO drop) => DropRes.Remove(drop);

    public void AddDropRes(CampResDTO drop) => DropRes.Add(drop);
}

/// <summary>One drop that waits to be picked.</summary>
public class CampResDTO
{
    public int itemId;
    public CampDropPoint dropPoint;

    public CampResDTO()
    {
    }

    public CampResDTO(int itemId, CampDropPoint dropPoint)
    {
        this.itemId = itemId;
        this.dropPoint = dropPoint;
    }
}
