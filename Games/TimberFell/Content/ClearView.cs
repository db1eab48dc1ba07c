namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// As long as its screen shows the woodcutter from near by, crowns hide him from further away than in the wood, and so do mill and bench: there they
/// step out of the picture.
/// </summary>
internal sealed class ClearView : Component
{
    private const float Aside = 2.4f, Before = 8;

    private List<Lookout> usual = [];
    private Clearing? woods;
    private Lookout? wide;

    protected override void OnEnabled()
    {
        (usual, woods) = (Scenes.FindAll<Lookout>(), Scenes.Find<Clearing>());
        foreach (var lookout in usual) lookout.Enabled = false;
        if (woods != null) woods.Enabled = false;
        var hiding = usual.SelectMany(static view => view.Hiding);
        if (woods != null) hiding = hiding.Concat(woods.Hiding);
        Object.Add(wide = new Lookout { Hiding = [.. hiding], Aside = Aside, Before = Before, Widening = 1, TakesAway = true });
    }

    protected override void OnDisabled()
    {
        if (wide != null) wide.Remove();
        if (woods != null) woods.Enabled = true;
        foreach (var lookout in usual)
            if (lookout != null) lookout.Enabled = true;
    }
}
