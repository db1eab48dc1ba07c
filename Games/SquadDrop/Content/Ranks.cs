namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using System.Runtime.InteropServices;
using Quandrel.Runtime;

/// <summary>
/// Shows two sides where the rules know one heap: his own people at the left, the others at the right, free ground between them, and room around
/// everybody. The side with more people has more of the ground. Only what one sees steps aside; who strikes whom is decided where they really stand.
/// </summary>
internal sealed class Ranks : Component
{
    /// <summary>Half of the free ground between the sides.</summary>
    private const float Strip = .5f;

    /// <summary>The least part of the ground that a side has, and how soon the border follows.</summary>
    private const float LeastGround = .28f, BorderPace = .8f;

    /// <summary>So much room everybody has beside him, and so much more behind him: faces are seen over those who stand before them.</summary>
    private const float Room = 1.14f, Depth = 2.1f;

    /// <summary>So many of a side have room for their size. Where more of them fight, all are drawn smaller, down to the least.</summary>
    private const float Roomy = 5, Smallest = .66f;

    /// <summary>The room above holds for people of this width. Giants need more.</summary>
    private const float Usual = .46f;

    /// <summary>How often all part in a frame: one who gives way pushes the next.</summary>
    private const int Rounds = 4;

    /// <summary>The part of an overlap that is gone after a round, how soon they come back, how fast they step aside, and how far.</summary>
    private const float Push = .4f, Returns = .25f, Speed = 4.6f, Farthest = 7;

    /// <summary>When it is over, those who are left soon have room again.</summary>
    private const float Grows = 1.2f;

    private readonly List<Stand> stands = [];
    private float room = Room;

    public required SquadDropEngine Engine { get; init; }

    /// <summary>How large everybody is drawn; 1 where there is room for all.</summary>
    public float Size { get; private set; } = 1;

    /// <summary>The part of the ground that is the player's.</summary>
    public float Ground { get; private set; } = .5f;

    protected override void OnUpdate()
    {
        if (!Engine.GameActive)
        {
            Size = Size.Nearing(1, Grows);
            return;
        }

        stands.Clear();
        int own = 0, foes = 0;
        foreach (var unit in Engine.Units)
        {
            if (unit.Base) continue;
            stands.Add(new(unit, unit.IsRooted, unit._width / Usual, unit.Transform.Position + unit.Aside * MathF.Exp(-Returns * Clock.Delta)));
            if (unit.PlayerTeam) own++;
            else foes++;
        }

        Size = Size.Nearing(MathF.Max(Smallest, MathF.Sqrt(Roomy / MathF.Max(Roomy, Math.Max(own, foes)))), 1);
        room = Room * Size;
        if (own + foes > 0) Ground = Ground.Nearing(Math.Clamp(own / (float)(own + foes), LeastGround, 1 - LeastGround), BorderPace);
        var all = CollectionsMarshal.AsSpan(stands);
        for (int round = 0; round < Rounds; round++)
        {
            for (int i = 0; i < all.Length; i++)
                for (int next = i + 1; next < all.Length; next++) Part(ref all[i], ref all[next], next);
            foreach (ref var stand in all)
                if (!stand.StaysPut) stand.Place = OnOwnGround(stand);
        }

        foreach (ref readonly var stand in all)
            if (!stand.StaysPut) Move(stand.Unit, stand.Place);
    }

    /// <summary>What stands fast leaves all of the way to the other.</summary>
    private void Part(ref Stand a, ref Stand b, int number)
    {
        var way = a.Place - b.Place;
        way.Y = 0;
        way.Z /= Depth;
        float needed = room * (a.Width + b.Width) / 2, squared = way.LengthSquared();
        if (squared >= needed * needed) return;
        float apart = MathF.Sqrt(squared);
        var push = (apart > .01f ? way / apart : new(MathF.Cos(number), 0, MathF.Sin(number))) * ((needed - apart) * Push);
        push.Z *= Depth;
        if (!a.StaysPut) a.Place += b.StaysPut ? push * 2 : push;
        if (!b.StaysPut) b.Place -= a.StaysPut ? push * 2 : push;
    }

    private Vector3 OnOwnGround(in Stand stand)
    {
        var place = stand.Place;
        var (left, border, right) = Field.SidesAt(place.Z, Ground);
        float strip = MathF.Min(Strip, (right - left) * LeastGround / 2);
        place.X = stand.Unit.PlayerTeam ? Math.Clamp(place.X, left, border - strip) : Math.Clamp(place.X, border + strip, right);
        place.Z = Math.Clamp(place.Z, Field.Ends.Near, Field.Ends.Far);
        return place;
    }

    private static void Move(SquadDropUnit unit, Vector3 place)
    {
        var aside = (place - unit.Transform.Position) with { Y = 0 };
        float far = aside.Length();
        if (far > Farthest) aside *= Farthest / far;
        var step = aside - unit.Aside;
        float length = step.Length(), most = Speed * Clock.Delta;
        unit.Aside += length > most ? step * (most / length) : step;
    }

    /// <param name="StaysPut">A tower or a snowman.</param>
    /// <param name="Width">1 is what most need.</param>
    private record struct Stand(SquadDropUnit Unit, bool StaysPut, float Width, Vector3 Place);
}
