namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Turns somebody to the screw that sits loosely: a hand might come for it.</summary>
internal sealed class Watches : Component
{
    private const float Pace = 5;

    /// <summary>Degrees for each unit that it is beside him or above him, and at most.</summary>
    private static readonly Vector2 PerUnit = new(7, 5), Most = new(20, 12);

    private Vector3 angles;
    private Vector2 turned;

    public required WorksLoose Screws { get; init; }

    protected override void OnStarted() => angles = Transform.LocalAngles;

    protected override void OnUpdate()
    {
        var way = Screws.Current == null ? default : Screws.Current.Transform.Position - Transform.Position;
        turned = turned.Nearing(Vector2.Clamp(new Vector2(way.X, way.Y) * PerUnit, -Most, Most), Pace);
        Transform.LocalAngles = angles - new Vector3(turned.Y, turned.X, 0);
    }
}
