namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.UI;

/// <summary>What he is at, and where.</summary>
public sealed partial class Mate
{
    /// <summary>Where he strikes from: beside a tree, and a little before it, so that we see him.</summary>
    private const float Besides = 1.05f, Before = .75f;

    /// <summary>How far away the trees may be on which he practises: to a side of his master, beyond him, before him.</summary>
    private const float Aside = 2.1f, Farthest = 5.6f, Nearest = -.2f, Longer = .5f, Best = 1.2f;

    /// <summary>To his master there is room for a blow.</summary>
    private const float Masters = 2.2f, Apart = 1.6f, Elbow = .9f;

    /// <summary>Whoever was hidden takes his time, or he would come and go all the while.</summary>
    private const float BetweenLooks = .1f, StaysAway = .2f;

    /// <summary>So far before the gate he works while one looks there.</summary>
    private static readonly Vector3 BeforeGate = new(0, 0, -3.8f);

    /// <summary>Where he splits firewood, seen from his master, best first; on either side.</summary>
    private static readonly Vector3[] Company = [new(1.8f, 0, .8f), new(1.7f, 0, -1.6f), new(1.9f, 0, 2.2f), new(1.2f, 0, -2.8f), new(2.4f, 0, -.6f)];

    private TreeBehaviour? other;
    private Vector3? beside;
    private float side = 1, nextLook, comesBack;
    private int standing;
    private bool isAway;
    private GateFeel? gate;

    /// <summary>Around here he works: where his master is, where the car will let him out, or before the gate while one looks there.</summary>
    private Vector3 Middle
    {
        get
        {
            if (gate != null && gate.IsLookedAt) return gate.Transform.Position + BeforeGate;
            return Figure.IsActive ? Master.Position with { Y = 0 } : default;
        }
    }

    /// <summary>The foot of the tree that he is at.</summary>
    private Vector3? Trunk => other != null ? other.Transform.Position with { Y = 0 } : null;

    private Vector3 Stand => Trunk is { } trunk ? PlaceAt(trunk, side) : Middle + (beside ?? default);

    private void Look()
    {
        nextLook = Clock.Time + BetweenLooks;
        if (!Outlook.ShowsSomebody(Transform.Position))
        {
            comesBack = Clock.Time + StaysAway;
            Transform.Position = Stand;
        }

        isAway = Scenes.Find<LevelRewardsUIRoot>() != null;
        CheerFelled();
        if (other != null && IsNear(other, Longer) && FindSide(other.Transform.Position) is { } still) side = still;
        else other = FindOther();
        if (other != null) return;
        if (beside is not { } usual || !IsFree(usual)) beside = FindCompany();
    }

    private Vector3? FindCompany()
    {
        foreach (var place in Company)
            foreach (float which in (ReadOnlySpan<float>)[side, -side])
                if (place with { X = place.X * which } is var there && IsFree(there))
                {
                    side = which;
                    return there;
                }

        return null;
    }

    /// <summary>He would be hidden by whoever sits there, or hide him.</summary>
    internal bool Needs(Vector3 place) => Transform.LocalScale.X > 0
        && MathF.Abs(Transform.Position.X - place.X) < Elbow && MathF.Abs(Transform.Position.Z - place.Z) < Elbow;

    private void CheerFelled()
    {
        int stand = 0;
        foreach (var one in Trees.Trees)
            if (one != null && one.IsStanding) stand++;
        if (stand == standing - 1) gladUntil = Clock.Time + CheerSeconds;
        standing = stand;
    }

    private TreeBehaviour? FindOther()
    {
        TreeBehaviour? found = null;
        float best = float.MaxValue;
        foreach (var one in Trees.Trees)
        {
            if (one == null || !IsNear(one, 0) || FindSide(one.Transform.Position) is not { } free) continue;
            var way = one.Transform.Position - Middle;
            float cost = MathF.Abs(way.X) + MathF.Abs(way.Z - Best);
            if (cost < best) (found, side, best) = (one, free, cost);
        }

        return found;
    }

    private static Vector3 PlaceAt(Vector3 trunk, float which) => trunk with { Y = 0 } + new Vector3(which * Besides, 0, -Before);

    private bool IsFree(Vector3 fromMaster)
    {
        var place = Middle + fromMaster;
        return Outlook.ShowsSomebody(place) && Outlook.HasRoom(place);
    }

    private bool IsNear(TreeBehaviour one, float longer)
    {
        var way = (one.Transform.Position - Middle) with { Y = 0 };
        return one.IsStanding && !one.IsGolden && MathF.Abs(way.X) < Aside + longer && way.Z > Nearest - longer && way.Z < Farthest + longer
            && way.Length() > Masters;
    }

    /// <summary>The one on which he is seen, and stands neither in another tree nor in his master's way; the same as before, if he can.</summary>
    private float? FindSide(Vector3 trunk)
    {
        foreach (float which in (ReadOnlySpan<float>)[side, -side])
        {
            var place = PlaceAt(trunk, which);
            bool isApart = (place - Middle).Length() > Apart;
            if (isApart && Outlook.ShowsSomebody(place) && Outlook.HasRoom(place)) return which;
        }

        return null;
    }
}
