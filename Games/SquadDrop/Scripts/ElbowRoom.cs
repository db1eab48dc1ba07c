namespace Quandrel.SquadDrop;

using System.Numerics;
using System.Runtime.InteropServices;
using Quandrel.Runtime;

/// <summary>
/// Lets fighters shoulder each other aside in place of standing inside each other, and keeps them on the lane, in sight of both bases.
/// </summary>
public sealed class ElbowRoom : Component
{
    /// <summary>The part of an overlap that is gone after one frame.</summary>
    private const float Push = .3f, Least = 1e-4f, Rooted = 1e6f;

    /// <summary>Whoever stands behind somebody needs more room than beside him, or one would see his hat only.</summary>
    private const float Depth = 1.22f;

    private readonly List<Stand> stands = [];

    public required SquadDropEngine Engine { get; init; }

    /// <summary>The left and right edge of the lane, by how far it has come.</summary>
    public required Func<float, (float Left, float Right)> Lane { get; init; }

    /// <summary>How near one comes to both gates: nobody stands inside a castle. Before the battle is over.</summary>
    public (float Near, float Far) Ends { get; init; } = (float.MinValue, float.MaxValue);

    protected override void OnLateUpdate()
    {
        stands.Clear();
        float widest = 0;
        foreach (var unit in Engine.Units)
        {
            var place = unit.Transform.Position;
            stands.Add(new(unit, new(place.X, place.Z), unit._width, unit.IsRooted ? Rooted : unit._width * unit._width));
            widest = MathF.Max(widest, unit._width);
        }

        stands.Sort(static (a, b) => a.Place.Y.CompareTo(b.Place.Y));
        var all = CollectionsMarshal.AsSpan(stands);
        for (int i = 0; i < all.Length; i++)
        {
            float end = all[i].Place.Y + 2 * widest * Depth;
            for (int next = i + 1; next < all.Length && all[next].Place.Y < end; next++) Part(ref all[i], ref all[next], next);
        }

        foreach (ref readonly var stand in all) Move(stand);
    }

    /// <summary>The heavier one gives way less. Two on one spot part in a direction of their own, or a crowd would end up in a line.</summary>
    private static void Part(ref Stand a, ref Stand b, int number)
    {
        var way = a.Place - b.Place;
        way.Y /= Depth;
        float room = a.Width + b.Width, squared = way.LengthSquared();
        if (squared >= room * room) return;
        float apart = MathF.Sqrt(squared), share = a.Weight / (a.Weight + b.Weight);
        var push = (apart > Least ? way / apart : new(MathF.Cos(number), MathF.Sin(number))) * ((room - apart) * Push);
        a.Place += push * (1 - share);
        b.Place -= push * share;
    }

    private void Move(in Stand stand)
    {
        if (stand.Unit.IsRooted) return;
        var place = stand.Unit.Transform.Position;
        var (left, right) = Lane(stand.Place.Y);
        float along = Engine.GameActive ? Math.Clamp(stand.Place.Y, Ends.Near, Ends.Far) : stand.Place.Y;
        var wanted = new Vector3(Math.Clamp(stand.Place.X, left, right), place.Y, along);
        if (Vector3.DistanceSquared(wanted, place) > Least * Least) stand.Unit.Transform.Position = wanted;
    }

    private record struct Stand(SquadDropUnit Unit, Vector2 Place, float Width, float Weight);
}
