namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A train that is seen from afar is shown larger: whoever rides on it stays the heart of the picture.</summary>
internal sealed class Looming : Component
{
    private const float Near = 9.5f;

    /// <summary>From all the way across a board.</summary>
    public required float Most { get; init; }

    /// <summary>Where the player's own figure stands: it takes its size from there alone.</summary>
    public Transform? Driver { get; init; }

    /// <summary>The driver's size in a train that is near.</summary>
    public float DriverSize { get; init; }

    protected override void OnLateUpdate()
    {
        float away = Vector3.Distance(Stage.Current.Camera.Position, Transform.Parent!.Position), size = Math.Clamp(away / Near, 1, Most);
        Transform.LocalScale = new(size);
        if (Driver != null) Driver.LocalScale = new(DriverSize * size);
    }
}
