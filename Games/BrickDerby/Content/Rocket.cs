namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Waits for one racer. Once he stands at its hatch it takes him home, and there is no second one.</summary>
public sealed class Rocket : Component
{
    private const float Near = .5f, HopSeconds = .45f, ShakeSeconds = .8f, Height = 26, FlightSeconds = 2.6f, Drift = 5, DriftSeconds = 20;

    /// <summary>A rival's rocket waits so high, his stairs below it, until the player has seen who was faster.</summary>
    private const float Hover = .3f, HoverSeconds = 1;

    private const float PassengerSize = .64f;

    private static readonly Vector3 Ledge = new(0, Moon.Hatch, -1.12f), Seat = new(-.16f, Moon.Hatch + .02f, -1.18f);

    private static readonly ParticleStyle Smoke = new()
    {
        Mesh = Diner.Puff, Size = .5f, SizeSpread = .5f, Speed = 3.5f, Spread = 75, Gravity = -.4f, Drag = .8f, Life = 1.3f, Radius = .5f,
        Growth = 2.2f, Rate = 46,
        Colours = [Palette.White, 0xFFE2A8, 0xE9E4FF], Glow = .4f,
    };

    private Particles smoke = null!;
    private SoundSource source = null!;
    private bool isSent;

    /// <summary>One of the lower ones: with it in the picture, who stands above it is clear of the key.</summary>
    private SceneObject step = null!;

    public required BrickDerbyCharacter Racer { get; init; }
    public required BuildZone Zone { get; init; }
    public required Finish Finish { get; init; }

    public static SceneObject Build(Vector3 place, BrickDerbyCharacter racer, BuildZone zone, Finish finish, PetKind pilot)
    {
        var cat = Pet.Create(pilot);
        (cat.Transform.LocalPosition, cat.Transform.LocalAngles, cat.Transform.LocalScale) = (new(.40f, Moon.Hatch, -1.1f), new(0, 165, 0),
            new(.95f));
        return new("Rocket", place) { new Rocket { Racer = racer, Zone = zone, Finish = finish }, Moon.Rocket.Drawn(), cat };
    }

    protected override void OnStarted()
    {
        (smoke, source, step) = (new() { Style = Smoke }, new(), Zone.Object.GetAllInChildren<BuildSlot>()[2].Object);
        Object.Add(new SceneObject("Smoke", new Vector3(0, .2f, 0), new(180, 0, 0)) { smoke });
        Object.Add(source);
    }

    protected override void OnUpdate()
    {
        if (Finish.Winner != null) return;
        var ledge = Transform.ToWorld(Ledge);
        if (Racer.IsNPC && !Zone.IsAlive && !isSent)
        {
            isSent = true;
            Racer.Deactivate();
            Racer._agent!.Destination = ledge;
            Racer._animator!.Set("moving", true);
        }

        var way = Racer.Transform.Position - ledge;
        if (MathF.Abs(way.X) > Near || MathF.Abs(way.Z) > Near || way.Y < -.5f) return;
        Finish.Winner = Racer;
        Fly(DestroyToken).Forget();
    }

    private async Task Fly(CancellationToken ct)
    {
        Racer.Deactivate();
        if (Racer._agent != null) Racer._agent.Enabled = false;
        else
        {
            Racer.Object.Require<PlayerController>().Enabled = false;
            Racer.Object.Require<PlayerGroundDetection>().Enabled = false;
            Racer.Object.Require<Body>().IsKinematic = true;
        }

        source.Play(SoundBook.Jump);
        Racer._blockSlot.Object.SetActive(false);       // no load fits through the hatch
        Racer.Transform.TweenJump(Transform.ToWorld(Seat), .7f, HopSeconds);
        Racer.Transform.TweenRotate(Vector3.UnitY * 180, HopSeconds);
        Racer.Transform.TweenScale(PassengerSize, HopSeconds);
        await Wait.Seconds(HopSeconds, ct);
        Racer.Object.SetParent(Object);
        Racer.Object.Find("Helmet")!.SetActive(false);  // there is air on board
        (Racer.IsNPC ? Racer.Object : Finish.Look).GetInChildren<Animator>()!.Trigger("Wave");
        smoke.IsEmitting = true;
        var jets = Ascent.Build(out var rush);
        Object.Add(jets);
        if (!Racer.IsNPC) Object.Add(rush);
        source.Play(SoundBook.Tornado);
        Transform.TweenShakePosition(new(.07f, .03f, .07f), ShakeSeconds, 24);
        await Wait.Seconds(ShakeSeconds, ct);
        if (Racer.IsNPC)
        {
            Transform.TweenMoveBy(new(0, Hover, 0), HoverSeconds).Ease(Ease.InOutCubic);
            await Wait.Seconds(HoverSeconds, ct);
            smoke.IsEmitting = false;
            Finish.Screen.About(Finish.Look, Racer.Object, step);
            Finish.Show();
            return;
        }

        Transform.TweenMoveBy(new(0, Height, 0), FlightSeconds).Ease(Ease.InOutCubic);
        await Wait.Seconds(FlightSeconds, ct);
        Finish.Screen.About(Finish.Look, jets);       // so that one sees the flight, too
        Finish.Show();
        Transform.TweenMoveBy(new(0, Drift, 0), DriftSeconds);
    }
}
