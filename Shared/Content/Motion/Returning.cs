namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Scenery without end: whatever falls behind the picture stands ahead again, growing out of the haze. Its children are as they were
/// built, but for their way along <see cref="Way"/>.
/// </summary>
public sealed class Returning : Component
{
    private float[] places = [], sizes = [];

    /// <summary>Where the camera travels; one unit long.</summary>
    public Vector3 Way { get; init; } = Vector3.UnitZ;

    /// <summary>From where things vanish to where they come.</summary>
    public required float Depth { get; init; }

    /// <summary>How far behind the camera they vanish.</summary>
    public float Behind { get; init; } = 16;

    /// <summary>They have their full size so many units nearer than they come; 0 for what comes from outside the picture.</summary>
    public float Growth { get; init; } = 14;

    protected override void OnCreated()
    {
        places = [.. Object.Children.Select(child => Vector3.Dot(child.Transform.LocalPosition, Way))];
        sizes = [.. Object.Children.Select(static child => child.Transform.LocalScale.X)];
    }

    /// <summary>Most of them stand still most of the time, and cost nothing then.</summary>
    protected override void OnLateUpdate()
    {
        float from = Vector3.Dot(Transform.ToLocal(Stage.Current.Camera.Position), Way) - Behind;
        for (int i = 0; i < places.Length; i++)
        {
            var child = Object.Children[i].Transform;
            float place = places[i] + Depth * MathF.Ceiling((from - places[i]) / Depth);
            child.LocalPosition += (place - Vector3.Dot(child.LocalPosition, Way)) * Way;
            if (Growth > 0) child.LocalScale = new(sizes[i] * Math.Clamp((from + Depth - place) / Growth, .01f, 1));
        }
    }
}
