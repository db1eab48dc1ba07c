namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Everybody who comes by in the wood: what grows there makes room for them.</summary>
internal sealed class Passers
{
    /// <summary>By so much the car is wider than anybody.</summary>
    public const float CarWider = .7f;

    private readonly List<(Transform Who, float Wider)> all = [];

    public Passers()
    {
        if (Scenes.Find<Facing>() is { } woodcutter) all.Add((woodcutter.Transform, 0));
        if (Scenes.Find<Ride>() is { } ride) all.Add((ride.Car.Transform, CarWider));
        if (Scenes.Find<Companion>() is { } fox) all.Add((fox.Transform, 0));
        if (Scenes.FindObject(GateParts.Onlookers) is { } waiting)
            foreach (var one in waiting.Children) all.Add((one.Transform, 0));
    }

    /// <summary>Whether somebody is so near to this place: to a side of it, nearer to us, beyond it.</summary>
    public bool AreAt(Vector3 place, float aside, float nearer, float beyond)
    {
        foreach (var (who, wider) in all)
        {
            if (who.LocalScale.X <= 0) continue;        // away for now
            var way = who.Position - place;
            if (MathF.Abs(way.X) < aside + wider && way.Z > -nearer && way.Z < beyond) return true;
        }

        return false;
    }
}
