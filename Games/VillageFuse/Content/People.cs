namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Villagers on their seats.</summary>
internal static class People
{
    private const float Size = 1;

    /// <summary>Hugs herself and shivers.</summary>
    private static readonly Clip Cold = new Clip("Cold", .16f, loops: true)
        .Turn("Hips", [(0, new(4, 0, -1.5f)), (.5f, new(4, 0, 1.5f)), (1, new(4, 0, -1.5f))])
        .Turn("Head", [(0, new(2, 0, 3)), (.5f, new(2, 0, -1)), (1, new(2, 0, 3))])
        .Turn("Arm.R", [(0, new(-72, 0, -32))]).Turn("Arm.L", [(0, new(-62, 0, 32))])
        .Turn("Leg.L", [(0, new(0, 0, 5))]).Turn("Leg.R", [(0, new(0, 0, -5))]);

    private static readonly StateTable Moves = new StateTable()
        .Add("Idle", FigureClips.Idle).AddWhile("Swimming", FigureClips.Cheer).AddTriggered("Jump", FigureClips.Jump, next: "Idle")
        .AddWhile("HappyWave", FigureClips.WaveHand).Go("HappyWave", "HappyWave", When.Done).AddWhile("Cold", Cold);

    private static readonly StateTable Looks = new StateTable().Add("Away").AddWhile("LookAtCamera");

    public static Outfit Guide => Outfit.Guest(2) with { Hair = Hairs.Bunches, HairColour = Palette.Orange, Scarf = Palette.White };

    /// <param name="id">Names the villager in the board's file.</param>
    /// <param name="cell">Of the seat, above its land.</param>
    public static VillageFuseCharacter Build(string id, Outfit outfit, Vector3Int cell)
    {
        var figure = Figure.Create(outfit, id);
        var animator = new Animator(Moves, Looks);
        figure.Add(animator);
        (figure.Transform.LocalPosition, figure.Transform.LocalScale) = (new(0, Pieces.Floor, 0), new(Size));
        var body = new BoxCollider { Size = new(.7f, 1, .7f) };
        var anchor = new SceneObject("Mouth", position: new(0, 1.1f, 0));
        var closeUp = new VirtualCamera { FieldOfView = 26, Damping = .1f, Enabled = false };
        var block = new VillageFuseBlock { ID = id, _collider = body, _additiveMaterial = new Coat() };
        var villager = new VillageFuseCharacter
        {
            MyBlock = block, CloseUpCamera = closeUp, _speechBubbleAnchor = anchor.Transform, _animator = animator,
        };
        block.Character = villager;
        var ring = new SceneObject("Ring", new Vector3(0, .18f, 0), new(4, 0, 6), Size) { Woodwork.SwimRing.Drawn() };
        var seat = new SceneObject(id, position: cell)
        {
            block, block._additiveMaterial, body, villager, figure, anchor, ring,
            new SceneObject("Shade", position: new(0, Pieces.Floor + .01f, 0)) { new ContactShade { Radius = .44f } },
            new PersonFeel { Animator = animator, Figure = figure.Transform, Ring = ring },
        };
        closeUp.Follow = seat.Transform;
        seat.Add(new SceneObject("Close-up") { closeUp });
        seat.Add(new ClearView { Camera = closeUp });
        seat.Add(new OnTheRoof { Outfit = outfit, Figure = figure.Transform, Mouth = anchor.Transform, Camera = closeUp });
        return villager;
    }
}

/// <summary>Turns somebody towards who watches, keeps him afloat while he swims, and gives him a voice.</summary>
internal sealed class PersonFeel : Component
{
    private const float Aside = 24, TurnPace = 7, Buoyancy = .05f;

    private float? heading;

    public required Animator Animator { get; init; }
    public required Transform Figure { get; init; }
    public required SceneObject Ring { get; init; }

    protected override void OnLateUpdate()
    {
        bool isSwimming = Animator.IsOn("Swimming");
        Ring.SetActive(isSwimming);
        var camera = Stage.Current.Camera.Position - Transform.Position;
        float wanted = MathF.Atan2(camera.X, camera.Z) * 180 / MathF.PI + (Animator.IsOn("LookAtCamera") || isSwimming ? 0 : Aside);
        float now = heading ?? wanted;
        heading = now + Angles3.Difference(now, wanted) * (1 - MathF.Exp(-TurnPace * Clock.Delta));
        Figure.LocalAngles = new(0, heading.Value, 0);
        Figure.LocalPosition = Figure.LocalPosition with { Y = Pieces.Floor + (isSwimming ? Buoyancy : 0) };
    }
}
