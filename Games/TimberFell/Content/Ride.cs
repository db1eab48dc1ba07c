namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.LevelTransition;

/// <summary>
/// The car that brings the lumberjack: it dashes in, skids to a halt, and is off again. He leaves in the one that waits behind the gate, and
/// comes to the next wood in it.
/// </summary>
public sealed class Ride : Component
{
    private const float ArrivalSeconds = 1.1f, StopSeconds = 0.4f, LeaveSeconds = 1.1f, EmptySeconds = .7f, Off = 13, Steering = 0.45f;

    /// <summary>So far along the fence one sees it go: to where the land of an island ends.</summary>
    private const float Along = 6;

    /// <summary>It comes in askew, and soon turns its face to us.</summary>
    private const float Askew = 62, Skids = .18f, Sideways = 128;

    /// <summary>Wherever the car goes, he waves to us.</summary>
    private const float Waving = 165;

    private static readonly Vector3 From = new(-1.4f, 0, -11);

    /// <summary>Where it lets him out.</summary>
    public static readonly Vector3 Stop = new(-1.4f, 0, 0.2f);

    private static readonly StateTable Table = new StateTable()
        .Add("Waiting")
        .AddTriggered("Enter", new Clip("Enter", 1.5f).Call<Ride>(0, static ride => ride.Arrive()).Call<Ride>(1, static ride => ride.HandOver()),
            restarts: true)
        .AddTriggered("Exit", new Clip("Exit", 1).Call<Ride>(0, static ride => ride.Depart()), restarts: true);

    public required SceneObject Car { get; init; }

    /// <summary>The woodcutter and his fox.</summary>
    public required Transform[] Riders { get; init; }

    public required Particles Dust { get; init; }
    public required VirtualCamera Shot { get; init; }
    public required Places Places { get; init; }

    public static SceneObject Build(Places places)
    {
        var dust = new Particles
        {
            Style = new() { Mesh = Diner.Puff, Pass = DrawPass.Soft, Colours = [new(255, 246, 224, 200), new(242, 226, 192, 200)],
                Size = 0.4f, Speed = 1.3f, Spread = 85,
                Gravity = 0.5f, Life = 0.5f, Growth = 1.7f, Rate = 30, Radius = 0.55f },
        };
        SceneObject woodcutter = Figure.Create(Outfit.Player, "Woodcutter"), fox = Pet.Create(Pets.Fox, name: "Fox");
        woodcutter.GetInChildren<HatRack>(includeInactive: true)!.IsOnScreen = true;      // no game dresses him there
        woodcutter.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        fox.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        SceneObject[] riders = [new("Driver", Lorry.BehindCab, default, 1 / Lorry.Size) { woodcutter }, new("Pet", Lorry.OnLogs) { fox }];
        var car = new SceneObject("Car", default, default, Lorry.Size, active: false)
        {
            Vehicles.Truck.Drawn(Palette.Blue), new ContactShade { Sides = new(2.3f, 4) }, Lorry.Load(),
            new SceneObject("Dust", new Vector3(0, 0.05f, -1.5f)) { dust }, riders,
        };
        var shot = new VirtualCamera { FollowOffset = View.Offset(), FieldOfView = 27, Damping = 0.25f, BlendSeconds = 0.5f };
        var camera = new SceneObject("Ride Shot", View.Offset(), new(View.Height, 0, 0), active: false) { shot };
        var animator = new Animator(Table);
        return new SceneObject("Ride")
        {
            new LevelTransitonEngine { _animator = animator, _transitionCamera = shot }, animator, car, camera,
            new Ride { Car = car, Riders = Array.ConvertAll(riders, static rider => rider.Transform), Dust = dust, Shot = shot, Places = places },
        };
    }

    protected override void OnLateUpdate()
    {
        foreach (var rider in Riders) rider.Angles = new(0, Waving, 0);
    }

    private void Arrive()
    {
        Begin(From, Askew);
        Shot.Follow = Car.Transform;
        Shot.Object.SetActive(true);
        Car.Transform.TweenMove(Stop, ArrivalSeconds).Ease(Ease.OutCubic);
        Tweens.Sequence().Wait(ArrivalSeconds * Skids)
            .Append(Car.Transform.TweenRotate(new Vector3(0, Sideways, 0), StopSeconds).Ease(Ease.OutBack)).For(this);
    }

    /// <summary>He stands beside the car now: the usual camera takes over, the car drives on.</summary>
    private void HandOver()
    {
        Shot.Object.SetActive(false);
        ShowRiders(false);
        Dust.IsEmitting = true;
        Car.Transform.TweenMove(Stop + new Vector3(-3.5f, 0, -Off), EmptySeconds).Ease(Ease.InQuad).OnComplete(() => Car.SetActive(false));
        Car.Transform.TweenRotate(new Vector3(0, 195, 0), EmptySeconds * 0.6f);
    }

    private void Depart()
    {
        var waiting = Places.Car.Transform;
        Places.Car.Object.SetActive(false);
        Car.Require<MeshRenderer>().Colour = Places.Car.Colour;
        Begin(waiting.Position, waiting.Angles.Y);
        Shot.Follow = Car.Transform;
        Shot.Transform.Position = waiting.Position + View.Offset();
        Shot.Object.SetActive(true);
        Car.Transform.TweenMove(waiting.Position + new Vector3(Along, 0, 0), LeaveSeconds).Ease(Ease.InQuad);
        Car.Transform.TweenRotate(new Vector3(0, 90, 0), Steering).Ease(Ease.OutQuad);
    }

    private void ShowRiders(bool areThere)
    {
        foreach (var rider in Riders) rider.Object.SetActive(areThere);
    }

    private void Begin(Vector3 place, float heading)
    {
        Car.Transform.KillTweens();
        Car.Transform.Position = place;
        Car.Transform.LocalAngles = new(0, heading, 0);
        Car.SetActive(true);
        ShowRiders(true);
        Dust.IsEmitting = true;
    }
}
