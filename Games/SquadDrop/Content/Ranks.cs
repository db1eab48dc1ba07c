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
    private const float Room = 1.14f, Depth = 2.1f;

    /// <summary>So many of a side have room for their size. Where more of them fight, all are drawn smaller, down to the least.</summary>
    private const float Roomy = 5.5f, Smallest = .72f;

    /// <summary>The part of an overlap that is gone after one frame, how soon they come back, how fast they step aside, and how far.</summary>
    private const float Push = .3f, Returns = .25f, Speed = 3.6f, Farthest = 6;

    private readonly List<Stand> stands = [];
    private float room = Room;

    public required SquadDropEngine Engine { get; init; }

    /// <summary>How large everybody is drawn; 1 where there is room for all.</summary>
    public float Size { get; private set; } = 1;

    protected override void OnUpdate()
    {
        if (!Engine.GameActive)
        {
            Size = 1;
            return;
        }

        stands.Clear();
        int own = 0, foes = 0;
        foreach (var unit in Engine.Units)
        {
            if (unit.Base) continue;
            stands.Add(new(unit, unit.IsRooted, unit.Shown));
            if (unit.PlayerTeam) own++;
            else foes++;
        }

        Size = Size.Nearing(MathF.Max(Smallest, MathF.Sqrt(Roomy / MathF.Max(Roomy, Math.Max(own, foes)))), 1);
        room = Room * Size;
        var all = CollectionsMarshal.AsSpan(stands);
        for (int i = 0; i < all.Length; i++)
            for (int next = i + 1; next < all.Length; next++) Part(ref all[i], ref all[next], next);
        foreach (ref readonly var stand in all)
            if (!stand.IsFast) Move(stand.Unit, stand.Place);
    }

    /// <summary>What stands fast leaves all of the way to the other.</summary>
    private void Part(ref Stand a, ref Stand b, int number)
    {
        var way = a.Place - b.Place;
        way.Y = 0;
        way.Z /= Depth;
        float squared = way.LengthSquared();
        if (squared >= room * room) return;
        float apart = MathF.Sqrt(squared);
        var push = (apart > .01f ? way / apart : new(MathF.Cos(number), 0, MathF.Sin(number))) * ((room - apart) * Push);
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
