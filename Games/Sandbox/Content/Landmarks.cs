namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The picture has room for the player and for what he works for: it leans towards the nearest building, press or cake beyond him, and steps back
/// until that stands in it whole.
/// </summary>
public sealed class Landmarks : Component
{
    /// <summary>Half the picture at the player's place, and half of what stands there with some air around it.</summary>
    private const float HalfPicture = 2.5f, HalfMark = 1.5f, HalfPlayer = .95f, HalfThief = .8f;

    /// <summary>What he digs goes before what he digs it for.</summary>
    private const float MostAtWork = 1.2f;

    private const float MostAside = 1.8f, MostBack = 3.2f, Pace = 1.6f;

    /// <summary>From so far on he is about to trade, which is soon over: the picture has to be there at once.</summary>
    private const float AtCounter = 2, TradePace = 4.5f;

    /// <summary>For each unit that a thing stands before him the picture sinks by this, or its foot would lie below the edge.</summary>
    private const float Sinking = .7f, MostSinking = .9f;

    /// <summary>What stands before him looks larger, but no more than at this distance.</summary>
    private const float Closest = -.7f;

    /// <summary>What lies farther aside or away than this is not looked at, and so much nearer another one has to be to take over.</summary>
    private const float Aside = 5.4f, Before = -1.5f, Beyond = 8.5f, Loyalty = 1.2f;

    /// <summary>The same for thieves: they come from afar.</summary>
    private const float ThiefAside = 4;

    private Vector3 lean;
    private int chosen = -1;

    public required VirtualCamera Camera { get; init; }
    public required Transform Player { get; init; }
    public required GridManager Grid { get; init; }

    /// <summary>The middle of each.</summary>
    public required Vector3[] All { get; init; }

    /// <summary>Where he stands to trade with the first of <see cref="All"/>.</summary>
    public required Vector3[] Counters { get; init; }

    /// <summary>Whoever of them comes near is to be seen whole together with what he is after: that goes before all else.</summary>
    public required IReadOnlyList<NPC> Thieves { get; init; }

    /// <inheritdoc cref="Thieves"/>
    public required Vector3 Prey { get; init; }

    protected override void OnUpdate()
    {
        if (Grid.draggedItem != null) return;       // under a finger that aims, nothing moves
        var right = Camera.Transform.Right;
        var ahead = Vector3.Normalize(Camera.Transform.Forward with { Y = 0 });
        var wanted = Vector3.Zero;
        bool isTrading = Array.Exists(Counters, place => Vector3.Distance(place, Player.Position) < AtCounter);
        chosen = isTrading ? 0 : Choose(right, ahead);
        bool isRobbed = false;
        foreach (var thief in Thieves) isRobbed |= IsNear(thief, right, ahead);
        if (isRobbed || chosen >= 0)
        {
            var way = (isRobbed ? Prey : All[chosen]) - Player.Position;
            float away = Vector3.Dot(way, ahead), distance = Camera.FollowOffset.Length();
            float far = distance / (distance + MathF.Max(Closest, away));
            float middle = Vector3.Dot(way, right) * far, half = HalfMark * far;
            var block = Digger.Exists(out var digger) ? digger.Target : null;
            float work = block == null ? 0 : Vector3.Dot(block.Transform.Position - Player.Position, right);
            float low = MathF.Min(MathF.Min(0, work) - HalfPlayer, middle - half), high = MathF.Max(MathF.Max(0, work) + HalfPlayer, middle + half);
            foreach (var thief in Thieves)
            {
                if (!IsNear(thief, right, ahead)) continue;
                float beside = Vector3.Dot(thief.Transform.Position - Player.Position, right);
                (low, high) = (MathF.Min(low, beside - HalfThief), MathF.Max(high, beside + HalfThief));
            }

            float most = block == null ? MostAside : MostAtWork;
            float aside = Math.Clamp((low + high) / 2, -most, most), wide = MathF.Max(high - aside, aside - low);
            wanted = right * aside - Camera.Transform.Forward * Math.Clamp((wide / HalfPicture - 1) * distance, 0, MostBack)
                - Camera.Transform.Up * Math.Clamp(-away * Sinking, 0, MostSinking);
        }

        var before = lean;
        lean = lean.Nearing(wanted, isTrading ? TradePace : Pace);
        Camera.FollowOffset += lean - before;
    }

    private bool IsNear(NPC thief, Vector3 right, Vector3 ahead)
    {
        if (thief == null || thief.dead) return false;
        var way = thief.Transform.Position - Player.Position;
        return MathF.Abs(Vector3.Dot(way, right)) < ThiefAside && Vector3.Dot(way, ahead) is > Before and < Beyond;
    }

    private int Choose(Vector3 right, Vector3 ahead)
    {
        int best = -1;
        float nearest = float.MaxValue;
        for (int i = 0; i < All.Length; i++)
        {
            var way = All[i] - Player.Position;
            float aside = MathF.Abs(Vector3.Dot(way, right)), away = Vector3.Dot(way, ahead);
            if (aside > Aside || away is < Before or > Beyond) continue;
            float distance = way.Length() - (i == chosen ? Loyalty : 0);
            if (distance < nearest) (best, nearest) = (i, distance);
        }

        return best;
    }
}
