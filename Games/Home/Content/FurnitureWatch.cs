namespace Quandrel.Home.Content;

using Quandrel.Runtime;

/// <summary>Makes the walking ground anew soon after something has come, gone, moved or turned.</summary>
internal sealed class FurnitureWatch : Component
{
    private const float Seconds = .4f;

    private float left;
    private long seen;

    public required WalkGround Ground { get; init; }
    public required SceneObject Items { get; init; }

    protected override void OnUpdate()
    {
        left -= Clock.Delta;
        if (left > 0) return;
        left = Seconds;
        long now = Items.Children.Count;
        foreach (var item in Items.Children) now = now * 31 + item.Transform.Version;
        if (now == seen) return;
        seen = now;
        Ground.Refresh();
    }
}
