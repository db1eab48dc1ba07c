namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Tells a beginner what comes next, and leads whoever carries enough balls, or has strayed, to the pins that are his.</summary>
public sealed class Coach : Component
{
    /// <summary>So many balls are worth the way, and so many pins make a player.</summary>
    private const int Load = 6, Learnt = 3;

    /// <summary>Within it he fires already.</summary>
    private const float Near = 1.6f, ArrowHeight = 2.4f;

    private List<ShootZone> _zones = [];
    private int _all;

    public required BlasterRallyCharacter Racer { get; init; }
    public required SceneObject Arrow { get; init; }
    public required SceneObject End { get; init; }

    /// <summary>What is to be said at this moment; empty for nothing.</summary>
    public string Advice { get; private set; } = "";

    protected override void OnStarted()
    {
        _zones = Scenes.FindAll<ShootZone>().FindAll(zone => zone.IdIndex == Racer._idIndex);
        _zones.Sort(static (a, b) => a.Transform.Position.Z.CompareTo(b.Transform.Position.Z));
    }

    protected override void OnUpdate()
    {
        var next = End.ActiveSelf ? null : _zones.Find(static zone => zone.IsAlive);
        int left = Count();
        _all = Math.Max(_all, left);
        var place = Racer.Transform.Position;
        bool isAstray = MathF.Abs(place.X - Lanes.XOf(Racer._idIndex)) > Lanes.Apart / 2, isLoaded = Racer.Bullets.Count >= Load;
        Advice = next == null ? "" : isAstray ? "Back to the blue lane!" : _all - left >= Learnt ? "" : isLoaded ? "Knock down the blue pins!" : "Grab all that is blue!";
        if (next == null)
        {
            Arrow.SetActive(false);
            return;
        }

        var start = next.GetStartPoint();
        Arrow.SetActive(isAstray || isLoaded && place.Z < start.Z - Near);
        Arrow.Transform.Position = (isAstray ? start with { Z = MathF.Min(place.Z + Near, start.Z) } : start) + new Vector3(0, ArrowHeight, 0);
    }

    private int Count()
    {
        int count = 0;
        foreach (var zone in _zones) count += zone.Targets.Count;
        return count;
    }
}
