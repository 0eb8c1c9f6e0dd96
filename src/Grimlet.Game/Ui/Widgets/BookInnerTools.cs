namespace Grimlet.Game;

/// <summary>One leaf of a book, which shows whichever page is handed to it.</summary>
public sealed class BookInnerTools : Widget
{
    public UiRect? ChildRectTsf { get; private set; }

    public void SetChildRectTsf(UiRect newChildTsf)
    {
        if (ChildRectTsf.IsAlive() && ChildRectTsf.Node.Parent == Node)
            ChildRectTsf.Node.Active = false;

        ChildRectTsf = newChildTsf;
        newChildTsf.Node.Active = true;
        newChildTsf.Node.SetParent(Node);
        newChildTsf.Node.MoveToFirst();
        newChildTsf.AnchoredPosition = Vector2.Zero;
    }
}
