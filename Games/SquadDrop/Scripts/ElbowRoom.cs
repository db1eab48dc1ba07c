namespace Quandrel.SquadDrop;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets fighters shoulder each other aside in place of standing inside each other, and keeps them on the lane, in sight of both bases.</summary>
public sealed class ElbowRoom : Component
{
    /// <summary>The part of an overlap that is gone after one frame.</summary>
    private const float Push = .3f, Least = 1e-4f;

    private (Vector2 Place, float Width, float Weight)[] all = new (Vector2, float, float)[64];

    public required SquadDropEngine Engine { get; init; }

    /// <summary>From its middle to its edge.</summary>
    public required float HalfLane { get; init; }

    protected override void OnLateUpdate()
    {
        var units = Engine.Units;
        if (all.Length < units.Count) Array.Resize(ref all, units.Count * 2);
        for (int i = 0; i < units.Count; i++)
        {
            var place = units[i].Transform.Position;
            float width = units[i]._width;
            all[i] = (new(place.X, place.Z), width, units[i].IsRooted ? 1e6f : width * width);
        }

        for (int i = 1; i < units.Count; i++)
            for (int other = 0; other < i; other++) Part(ref all[i], ref all[other], i);
        for (int i = 0; i < units.Count; i++)
        {
            var transform = units[i].Transform;
            var place = transform.Position;
            var wanted = new Vector2(Math.Clamp(all[i].Place.X, -HalfLane, HalfLane), all[i].Place.Y);
            if (!units[i].IsRooted && Vector2.DistanceSquared(wanted, new(place.X, place.Z)) > Least * Least)
                transform.Position = new(wanted.X, place.Y, wanted.Y);
        }
    }

    /// <summary>The heavier one gives way less. Two on one spot part in a direction of their own, or a crowd would end up in a line.</summary>
    private static void Part(ref (Vector2 Place, float Width, float Weight) a, ref (Vector2 Place, float Width, float Weight) b, int number)
    {
        var way = a.Place - b.Place;
        float room = a.Width + b.Width, squared = way.LengthSquared();
        if (squared >= room * room) return;
        float apart = MathF.Sqrt(squared), share = a.Weight / (a.Weight + b.Weight);
        var push = (apart > Least ? way / apart : new(MathF.Cos(number), MathF.Sin(number))) * ((room - apart) * Push);
        a.Place += push * (1 - share);
        b.Place -= push * share;
    }
}
