namespace Quandrel.OlderHome;

using global::Home;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Tells what a key is for as long as it takes to read, until somebody has won his first friend: by then he knows his way about.</summary>
internal sealed class ForNewcomers : Component
{
    private const float Reading = 1.5f;

    private Label text = null!;
    private float seen;

    protected override void OnCreated() => text = Object.Require<Label>();

    protected override void OnUpdate()
    {
        if (GridManager.Exists(out var grid) && grid.IsOnMap) return;      // up there nobody sees it
        seen += Clock.Delta;
        bool isNew = seen < Reading && (!Manager.Exists(out var purse) || purse.companions.Count == 0);
        text.Alpha = text.Alpha.Blinking(isNew);
    }
}
