namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// As long as a rival has nothing to fire at in earnest, before the race and on his way to the next pins, he tries his blaster: the nearest ones fly
/// up, and land on their feet again. It costs them nothing.
/// </summary>
internal sealed class PracticeShots : Component
{
    private const float Every = .7f, Sight = 13, FlightSeconds = .5f, Arc = .8f, Belly = .9f, TrailWide = .6f, TrailSeconds = .16f;

    private List<Fright> all = [];
    private float left;
    private int shots;

    public required BlasterRallyCharacter Racer { get; init; }

    /// <summary>Where balls leave his blaster.</summary>
    public required Transform Mouth { get; init; }

    protected override void OnStarted()
    {
        all = Scenes.FindAll<Fright>().FindAll(pins => pins.Zone.IdIndex == Racer._idIndex);
        all.Sort(static (a, b) => a.Transform.Position.Z.CompareTo(b.Transform.Position.Z));
        left = Every * Racer._idIndex / Lanes.Colours.Length;       // never all at once
        Racer.Fired += () => left = Every;
    }

    protected override void OnUpdate()
    {
        if ((left -= Clock.Delta) > 0) return;
        left += Every;
        var pins = all.Find(static pins => pins.Zone.IsAlive);
        if (pins == null || pins.Transform.Position.Z - Racer.Transform.Position.Z > Sight) return;
        var (targets, colour) = (pins.Zone.Targets, Lanes.Colours[Racer._idIndex]);
        var pin = targets[shots++ % targets.Count];
        Racer._animator.Trigger("Shoot");
        var ball = new SceneObject("Practice Ball", Mouth.Position)
        {
            new SceneObject("Look")
            {
                Alley.Ball.Drawn(colour), new FliesBehind { Whom = Racers.All, Height = Racers.Middle, Covers = Racers.Around, Beside = 1.55f },
                new Trail { Width = TrailWide, Time = TrailSeconds, Colour = Rgba.White.Fade(.7f), EndColour = colour.Fade(0) },
            },
        };
        Scenes.Active.Add(ball);
        ball.Transform.TweenJump(pin.Transform.Position + new Vector3(0, Belly, 0), Arc, FlightSeconds).OnComplete(() =>
        {
            ball.Destroy();
            if (pins != null) pins.Toss(pin);
        });
    }
}
