namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Waits for one racer. Once he stands at its hatch it takes him home, and there is no second one.</summary>
public sealed class Rocket : Component
{
    private const float Near = .5f, HopSeconds = .45f, ShakeSeconds = .8f;

    /// <summary>So high it goes at once; everybody below still sees who waves from its hatch. Then it drifts on.</summary>
    private const float Height = 1.2f, FlightSeconds = 1.6f, Drift = .25f, DriftSeconds = 20;

    private const float PassengerSize = 1.05f, HeroSize = 1.3f;

    /// <summary>The player's own flies towards us, over the heads of those who stay: he has won, and is the largest in the picture.</summary>
    private static readonly Vector3 Closer = new(0, 3.2f, -1);

    private static readonly Vector3 Ledge = new(0, Moon.Hatch, -1.12f), Seat = new(-.40f, Moon.Hatch + .02f, -1.18f);

    private static readonly ParticleStyle Smoke = new()
    {
        Mesh = Gunnery.Puff, Size = .9f, SizeSpread = .3f, Speed = 1.7f, Spread = 86, Gravity = -.1f, Drag = 1.2f, Life = 1.7f, Radius = .5f,
        Growth = 1.7f, Rate = 26, Spin = 30, Colours = [0xFBF6FF], Glow = .35f,
    };

    /// <summary>Of moon dust, where it has stood.</summary>
    private Particles smoke = null!;
    private SoundSource source = null!;
    private bool isSent;

    public required BrickDerbyCharacter Racer { get; init; }
    public required BuildZone Zone { get; init; }
    public required Finish Finish { get; init; }

    public static SceneObject Build(Vector3 place, BrickDerbyCharacter racer, BuildZone zone, Finish finish, PetKind pilot)
    {
        var cat = Pet.Create(pilot);
        (cat.Transform.LocalPosition, cat.Transform.LocalAngles, cat.Transform.LocalScale) = (new(.58f, Moon.Hatch, -1.1f), new(0, 165, 0),
            new(1.15f));
        return new("Rocket", place) { new Rocket { Racer = racer, Zone = zone, Finish = finish }, Moon.Rocket.Drawn(), cat };
    }

    protected override void OnStarted()
    {
        (smoke, source) = (new() { Style = Smoke }, new());
        Object.Scene!.Add(new SceneObject("Smoke", Transform.Position) { smoke });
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

        Racer.Object.Require<Efforts>().IsAboard = true;
        source.Play(SoundBook.Jump);
        Racer._blockSlot.Object.SetActive(false);       // no load fits through the hatch
        Racer.Transform.TweenJump(Transform.ToWorld(Seat), .7f, HopSeconds);
        Racer.Transform.TweenRotate(Vector3.UnitY * 180, HopSeconds);
        Racer.Transform.TweenScale(Racer.IsNPC ? PassengerSize : HeroSize, HopSeconds);
        await Wait.Seconds(HopSeconds, ct);
        Racer.Object.SetParent(Object);
        Racer.Object.Find("Helmet")!.SetActive(false);  // there is air on board
        smoke.IsEmitting = true;
        Object.Add(Ascent.Build());
        source.Play(SoundBook.Tornado);
        Transform.TweenShakePosition(new(.07f, .03f, .07f), ShakeSeconds, 24);
        await Wait.Seconds(ShakeSeconds, ct);
        Transform.TweenMove(Racer.IsNPC ? Transform.Position + new Vector3(0, Height, 0) : Closer, FlightSeconds).Ease(Ease.InOutCubic);
        await Wait.Seconds(FlightSeconds, ct);
        Finish.Show();
        Transform.TweenMoveBy(new(0, Drift, 0), DriftSeconds);
    }
}
