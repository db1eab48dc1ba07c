namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>
/// Scenery without end: whatever falls behind the picture stands ahead again, growing out of the haze. Its children are as they were
/// built, but for their way along z.
/// </summary>
internal sealed class Returning : Component
{
    private const float Behind = 16, Growth = 14;

    private float[] places = [], sizes = [];

    /// <summary>From where things vanish to where they come.</summary>
    public float Depth { get; init; }

    protected override void OnCreated()
    {
        places = [.. Object.Children.Select(static child => child.Transform.LocalPosition.Z)];
        sizes = [.. Object.Children.Select(static child => child.Transform.LocalScale.X)];
    }

    /// <summary>Most of them stand still most of the time, and cost nothing then.</summary>
    protected override void OnLateUpdate()
    {
        float from = Stage.Current.Camera.Position.Z - Behind;
        for (int i = 0; i < places.Length; i++)
        {
            float z = places[i] + Depth * MathF.Ceiling((from - places[i]) / Depth);
            float size = sizes[i] * Math.Clamp((from + Depth - z) / Growth, .01f, 1);
            var child = Object.Children[i].Transform;
            child.LocalPosition = child.LocalPosition with { Z = z };
            child.LocalScale = new(size);
        }
    }
}
