namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Spans the corners of the builder's view over the land that the player has: wherever he drags it to, some of that is in sight.</summary>
internal sealed class BuilderRange : Component
{
    private const float Beyond = 1.5f;

    private List<GridSectionVisualBehaviour>? sections;

    public required VirtualCamera Camera { get; init; }
    public required Transform Low { get; init; }
    public required Transform High { get; init; }

    protected override void OnUpdate()
    {
        if (Camera.IsLive) return;      // no land is bought meanwhile
        sections ??= Scenes.FindAll<GridSectionVisualBehaviour>();
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var section in sections)
        {
            if (!section._gridVisualization.Object.ActiveSelf
                || Array.Find(GroundPlan.All, plot => plot.Id == section._linkedId) is not { } plot) continue;
            var half = new Vector3(plot.Size.X / 2 + Beyond, 0, plot.Size.Y / 2 + Beyond);
            (low, high) = (Vector3.Min(low, plot.Middle - half), Vector3.Max(high, plot.Middle + half));
        }

        if (low.X < high.X) (Low.Position, High.Position) = (low with { Y = 0 }, high with { Y = 0 });
    }
}
