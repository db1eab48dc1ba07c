namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Shows a thing from near by, past whoever stands before it, and from the side on which no wall is in the way.</summary>
internal sealed class PastThePlayer : Component
{
    /// <summary>How far the player stands aside in the picture, in degrees, and how near that matters.</summary>
    private const float Aside = 48, Near = 3;

    private const float Tilt = 30, Distance = 8.5f;

    /// <summary>From how far he is still in the picture, and how far the view goes round and back for that.</summary>
    private const float Company = 8, Share = .45f, Round = 38, Back = 1.15f;

    /// <summary>Of what is shown, above its place.</summary>
    public static readonly Vector3 Middle = new(0, .6f, 0);

    private Transform? shown;

    public required VirtualCamera Camera { get; init; }
    public required Transform Character { get; init; }

    protected override void OnLateUpdate()
    {
        var thing = Camera.IsLive ? Camera.LookAt : null;
        if (ReferenceEquals(thing, shown)) return;
        shown = thing;
        if (thing is null) return;
        var way = Character.Position - thing.Position;
        bool isTogether = way.Length() is > Near and < Company;
        Camera.LookAtOffset = isTogether ? Middle + way * Share : Middle;
        Camera.FollowOffset = isTogether ? From(Along(way), Distance + way.Length() * Back) + way * Share : ViewOf(thing.Position);
    }

    /// <summary>Rather along a way than across it: a picture is higher than it is wide.</summary>
    private static float Along(Vector3 way)
    {
        if (Vector3.Dot(way, Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(0, HomeScene.Heading, 0))) < 0) way = -way;
        float heading = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
        return HomeScene.Heading + Math.Clamp(Angles3.Difference(HomeScene.Heading, heading), -Round, Round);
    }

    private Vector3 ViewOf(Vector3 thing)
    {
        var way = thing - Character.Position;
        float over = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;       // so one would look over the player's head
        if (way.Length() > Near || MathF.Abs(Angles3.Difference(over, HomeScene.Heading)) > Aside) return From(HomeScene.Heading);
        Vector3 left = From(over + Aside), right = From(over - Aside);
        return IsOpen(thing, right) ? right : left;
    }

    private static Vector3 From(float heading, float distance = Distance) =>
        Middle - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(Tilt, heading, 0)) * distance;

    private static bool IsOpen(Vector3 thing, Vector3 view) =>
        !Physics.Raycast(thing + Middle, Vector3.Normalize(view - Middle), out _, Distance, Layers.Mask(Layers.Walls));
}
