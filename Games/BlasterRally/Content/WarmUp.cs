namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Before the race a rival tries his blaster: pins of his lane fly up, and land on their feet again. It costs them nothing, and ends with the first
/// ball that he picks up.
/// </summary>
internal sealed class WarmUp : Component
{
    private const float Every = 1, FlightSeconds = .5f, Arc = .8f, Belly = .9f, TrailWide = .6f, TrailSeconds = .16f;

    private Fright? pins;
    private float left;
    private int shots;

    public required BlasterRallyCharacter Racer { get; init; }

    /// <summary>Where balls leave his blaster.</summary>
    public required Transform Mouth { get; init; }

    protected override void OnStarted()
    {
        pins = Scenes.FindAll<Fright>().FindAll(pins => pins.Zone.IdIndex == Racer._idIndex).MinBy(static pins => pins.Transform.Position.Z);
        left = Every * Racer._idIndex / Lanes.Colours.Length;       // never all at once
        Racer.PickedUp += () => Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (pins == null || !pins.Zone.IsAlive || (left -= Clock.Delta) > 0) return;
        left += Every;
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
