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
    private Lookout? wide;

    protected override void OnEnabled()
    {
        usual = Scenes.FindAll<Lookout>();
        foreach (var lookout in usual) lookout.Enabled = false;
        Object.Add(wide = new Lookout { Hiding = [.. usual.SelectMany(static view => view.Hiding)], Aside = Aside, Before = Before, Widening = 1 });
    }

    protected override void OnDisabled()
    {
        if (wide != null) wide.Remove();
        foreach (var lookout in usual)
            if (lookout != null) lookout.Enabled = true;
    }
}
