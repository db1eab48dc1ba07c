namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Which way the player goes for bricks, and with them to where he builds, without walking into the arrows of others.</summary>
internal sealed class Errands(RampartRaiseEngine engine, Battlefield field)
{
    private const float Afloat = -.2f, Loyalty = 2;

    /// <summary>An arrow that leads so far stays until it is called off.</summary>
    private const float Beyond = 40;

    private readonly Routes _routes = new(field);
    private Liftable? _wanted;

    /// <summary>Others shoot at whoever fetches some of the bricks.</summary>
    public bool IsAnyGuarded { get; private set; }

    /// <summary>Bricks that can be had are in the picture.</summary>
    public bool IsAnySeen { get; private set; }

    /// <summary>Towards the nearest bricks that can be had in peace.</summary>
    public Vector3? FindBricks(Vector3 from)
    {
        var (at, rings) = (Flat(from), FindRings());
        _routes.Explore(at, rings.FindAll(ring => !ring.Covers(at)));
        (IsAnyGuarded, IsAnySeen) = (false, false);
        var (nearest, least) = ((Liftable?)null, float.PositiveInfinity);
        foreach (var piece in Scenes.FindAll<Liftable>())
        {
            if (!IsLoose(piece)) continue;
            var place = Flat(piece.Transform.Position);
            float distance = rings.Exists(ring => ring.Covers(place)) ? float.PositiveInfinity : _routes.DistanceTo(place);
            if (float.IsInfinity(distance))
            {
                IsAnyGuarded = true;
                continue;
            }

            IsAnySeen |= WayOut.IsSeen(piece.Transform.Position);
            if (piece == _wanted) distance -= Loyalty;      // or the arrow wavers between two
            if (distance < least) (nearest, least) = (piece, distance);
        }

        _wanted = nearest;
        return nearest == null ? null : Towards(from, nearest.Transform.Position);
    }

    /// <summary>Towards the nearest fort that takes his bricks; none if that is in the picture.</summary>
    public Vector3? FindSite(Vector3 from)
    {
        var sites = engine.LevelForts.FindAll(static fort => fort.Welcomes(Sides.Player) && fort._currentCollector != null)
            .ConvertAll(static fort => fort.Transform.Position);
        if (sites.Count == 0) return null;
        var at = Flat(from);
        _routes.Explore(at, FindRings().FindAll(ring => !ring.Covers(at)));
        if (!sites.Exists(site => float.IsFinite(_routes.DistanceTo(Flat(site))))) _routes.Explore(at, []);
        var nearest = sites.MinBy(site => _routes.DistanceTo(Flat(site)));
        return WayOut.IsSeen(nearest) ? null : Towards(from, nearest);
    }

    /// <summary>Towards a site, whoever shoots on the way.</summary>
    public Vector3 FindWay(Vector3 from, Vector3 site)
    {
        _routes.Explore(Flat(from), []);
        return Towards(from, site);
    }

    private Vector3 Towards(Vector3 from, Vector3 place)
    {
        var way = _routes.TurnTo(Flat(place)) - Flat(from);
        return way.LengthSquared() < .01f ? place : from + Vector3.Normalize(new(way.X, 0, way.Y)) * Beyond;
    }

    /// <summary>Of a ring that reaches the player's own home only the far half counts: he has to live with the other one.</summary>
    private List<Ring> FindRings()
    {
        var home = field.Homes[0];
        return engine.LevelForts.FindAll(static fort => fort.Id != Sides.Player && fort.Blocks.Count > 0).ConvertAll(fort =>
        {
            var ring = new Ring(Flat(fort.Transform.Position), fort.AttackRadius());
            return ring.Covers(home) ? ring with { Radius = Vector2.Distance(ring.Middle, home) / 2 } : ring;
        });
    }

    /// <summary>On the ground, or about to land there: dropped by somebody, or brought by the sea, which still carries others.</summary>
    private static bool IsLoose(Liftable piece) =>
        piece.ReadyToLift || (piece.Object.Parent == null && piece.Transform.Position.Y > Afloat);

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
