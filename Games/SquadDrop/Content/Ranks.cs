namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using System.Runtime.InteropServices;
using Quandrel.Runtime;

/// <summary>
/// Shows two sides where the rules know one heap: his own people at the left, the others at the right, free ground between them, and room around
/// everybody. Only what one sees steps aside; who strikes whom is decided where they really stand.
/// </summary>
internal sealed class Ranks : Component
{
    /// <summary>Half of the free ground between the sides.</summary>
    private const float Strip = .5f;

    /// <summary>So much room everybody has beside him, and so much more behind him: faces are seen over those who stand before them.</summary>
    private const float Room = 1.08f, Depth = 1.8f;

    /// <summary>The part of an overlap that is gone after one frame, how soon they come back, how fast they step aside, and how far.</summary>
    private const float Push = .3f, Returns = .25f, Speed = 3.6f, Farthest = 5.2f;

    /// <summary>Who has won runs together, to be seen whole.</summary>
    private const float Gathers = 6;

    private readonly List<Stand> stands = [];

    public required SquadDropEngine Engine { get; init; }

    protected override void OnUpdate()
    {
        if (!Engine.GameActive)
        {
            foreach (var unit in Engine.Units) unit.Aside *= MathF.Exp(-Gathers * Clock.Delta);
            return;
        }

        stands.Clear();
        foreach (var unit in Engine.Units)
            if (!unit.Base) stands.Add(new(unit, unit.IsRooted, unit.Shown));
        var all = CollectionsMarshal.AsSpan(stands);
        for (int i = 0; i < all.Length; i++)
            for (int next = i + 1; next < all.Length; next++) Part(ref all[i], ref all[next], next);
        foreach (ref readonly var stand in all)
            if (!stand.IsFast) Move(stand.Unit, stand.Place);
    }

    /// <summary>What stands fast leaves all of the way to the other.</summary>
    private static void Part(ref Stand a, ref Stand b, int number)
    {
        var way = a.Place - b.Place;
        way.Y = 0;
        way.Z /= Depth;
        float squared = way.LengthSquared();
        if (squared >= Room * Room) return;
        float apart = MathF.Sqrt(squared);
        var push = (apart > .01f ? way / apart : new(MathF.Cos(number), 0, MathF.Sin(number))) * ((Room - apart) * Push);
        push.Z *= Depth;
        if (!a.IsFast) a.Place += b.IsFast ? push * 2 : push;
        if (!b.IsFast) b.Place -= a.IsFast ? push * 2 : push;
    }

    private static void Move(SquadDropUnit unit, Vector3 place)
    {
        var (left, border, right) = Field.SidesAt(place.Z);
        place.X = unit.PlayerTeam ? Math.Clamp(place.X, left, border - Strip) : Math.Clamp(place.X, border + Strip, right);
        place.Z = Math.Clamp(place.Z, Field.Ends.Near, Field.Ends.Far);
        var aside = (place - unit.Transform.Position) with { Y = 0 };
        aside *= MathF.Exp(-Returns * Clock.Delta);
        float far = aside.Length();
        if (far > Farthest) aside *= Farthest / far;
        var step = aside - unit.Aside;
        float length = step.Length(), most = Speed * Clock.Delta;
        unit.Aside += length > most ? step * (most / length) : step;
    }

    /// <param name="IsFast">A tower or a snowman.</param>
    private record struct Stand(SquadDropUnit Unit, bool IsFast, Vector3 Place);
}
