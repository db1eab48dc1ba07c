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

    private readonly List<(Transform Place, List<MeshRenderer> Look)> stations = [];
    private Lookout? usual, wide;

    protected override void OnEnabled()
    {
        usual = Scenes.Find<Lookout>();
        if (usual == null) return;
        usual.Enabled = false;
        if (Scenes.Find<Places>() is { } places)
            foreach (var station in (ReadOnlySpan<Transform>)[places.Mill, places.Bench])
                stations.Add((station, station.Object.GetAllInChildren<MeshRenderer>()));
        Object.Add(wide = new Lookout { Hiding = [.. usual.Hiding, .. stations], Aside = Aside, Before = Before, Clear = 0 });
    }

    protected override void OnDisabled()
    {
        if (wide != null) wide.Remove();
        foreach (var (_, look) in stations)
            foreach (var part in look) part.Opacity = 1;
        stations.Clear();
        if (usual != null) usual.Enabled = true;
    }
}
