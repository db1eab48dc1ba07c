namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What a place costs lies before it, and before the feet of whoever stands there to pay.</summary>
internal sealed class BeforeFeet : Component
{
    private const float PerSecond = 8;

    /// <summary>From his feet to the middle of the card; so far from the place he still stands on it.</summary>
    private const float Room = 1, Reach = 1.7f;

    private Transform? hero;
    private Vector3 usual;
    private float farther;

    protected override void OnStarted()
    {
        usual = Transform.LocalPosition;
        hero = Scenes.FindTagged("Player")?.Transform;
    }

    protected override void OnLateUpdate()
    {
        if (hero == null) return;
        var deep = GivesView.Picture.Deep;
        var way = (hero.Position - Transform.Parent!.Position) with { Y = 0 };
        float wanted = way.Length() < Reach ? MathF.Max(0, Room - Vector3.Dot(way - usual, deep)) : 0;
        farther = farther.Nearing(wanted, PerSecond);
        Transform.Position = Transform.Parent.Position + usual - deep * farther;
    }
}
