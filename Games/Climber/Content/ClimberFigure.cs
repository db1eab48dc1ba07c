namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Somebody with very long arms who hangs with the back to the wall, so that one sees the face.</summary>
public static class ClimberFigure
{
    /// <summary>The figure is larger than others, and its arms reach the same hands all the same.</summary>
    private const float Size = 1.2f;

    private const float ArmAngle = 128, Before = -.62f, Shoulders = Art.Figure.Hip + Art.Figure.Shoulder;

    /// <summary>
    /// A rival takes hold when his free hand is about highest, halfway through his swing.
    /// </summary>
    private const float Early = .42f, Late = .6f;

    /// <summary>
    /// Whoever hangs a little askew at first then swings as far to one side as to the other, and climbs straight up if he always takes hold when his
    /// free hand is highest.
    /// </summary>
    private const float Askew = -10;

    private static readonly (float X, float Y) Hand = Reached();

    private static readonly ParticleStyle Crumbs = new()
    {
        Mesh = Play.Cube, Size = .11f, SizeSpread = .5f, Speed = 2.6f, Spread = 150, Gravity = 9, Life = .7f, Radius = .12f, Growth = .4f,
        Colours = [0xC9F0FC, Palette.White],
    };

    /// <param name="hold">Where the right hand takes hold first.</param>
    /// <param name="swing">Seconds to and fro.</param>
    public static IEnumerable<SceneObject> Build(Vector2 hold, Outfit outfit, Rgba colour, string name, bool isPlayer, Prints prints,
        float swing = 1)
    {
        var figure = Art.Figure.Create(outfit);
        figure.Transform.LocalPosition = new(0, -Shoulders * Size, 0);
        figure.Transform.LocalScale = new(Size);
        var toHand = new Vector2(Hand.X / Size - Art.Figure.ShoulderWide, Hand.Y / Size);
        float turn = MathF.Atan2(toHand.X, -toHand.Y) * 180 / MathF.PI;
        figure.Transform.LocalAngles = new(0, 180, 0);
        foreach (int side in FigureParts.Sides)
        {
            var arm = figure.Find(side < 0 ? "Rig/Hips/Arm.L" : "Rig/Hips/Arm.R")!;
            arm.Require<MeshRenderer>().Mesh = ClimbMeshes.LongArm;
            arm.Transform.LocalAngles = new(0, 0, side * turn);
            arm.Transform.LocalScale = new(1, toHand.Length() / ClimbMeshes.Reach, 1);
        }

        var pivot = new SceneObject($"Hold of {name}", new Vector3(hold, Before));
        var body = new SceneObject(name, new Vector3(hold.X - Hand.X, hold.Y - Hand.Y, Before),
            layer: Layers.Player) { new CapsuleCollider { Radius = .3f, Height = 1.1f } };
        SceneObject left = Mitten(-1, colour), right = Mitten(1, colour), over = new("Over", new Vector3(0, 1.25f, 0));
        var climber = new global::Climber
        {
            IsPlayer = isPlayer, Character = body.Transform, Figure = over.Transform, _leftPoint = left.Transform, _rightPoint = right.Transform,
            _pivotPoint = pivot.Transform,
            _autoClimbRange = (swing * Early, swing * Late), _rotateTime = swing, ClimberName = name, _latchEffect = new(() => Grip(colour)),
            _wallHitDecal = new(() => prints.Build(colour)), _missEffect = new(Miss),
        };
        body.Add(climber);
        body.Transform.Angles = new(0, 0, Askew);
        if (!isPlayer) body.Add(new Dread { Climber = climber, Figure = figure });

        body.Add(new SceneObject("Look") { figure, new ClimberFeel { Climber = climber, Figure = figure } });
        body.Add(left);
        body.Add(right);
        if (isPlayer)
            foreach (var hand in (SceneObject[])[left, right])
            {
                var glove = hand.Find("Glove")!;
                var skin = glove.Find("Mitten")!.Require<MeshRenderer>();
                glove.Add(new Groping { Climber = climber, Hand = hand.Transform, Skin = skin, Colour = colour });
            }

        body.Add(over);
        yield return pivot;
        yield return body;
    }

    private static (float, float) Reached()
    {
        var (sin, cos) = MathF.SinCos(ArmAngle * MathF.PI / 180);
        return (Art.Figure.ShoulderWide + sin * ClimbMeshes.Reach, -cos * ClimbMeshes.Reach);
    }

    private static SceneObject Mitten(int side, Rgba colour) => new(side < 0 ? "Left Hand" : "Right Hand", new Vector3(side * Hand.X, Hand.Y, 0))
    {
        new SceneObject("Glove")
        {
            new SceneObject("Mitten", new Vector3(0, -.15f, 0), scale: .30f) { Play.PlainBall.Drawn(colour) },
            new SceneObject("Cuff", new Vector3(-side * .10f, -.08f, 0), new(0, 0, side * 52), .20f) { Play.Ring.Drawn(Palette.White) },
        },
    };

    private static SceneObject Grip(Rgba colour) => new("Grip")
    {
        new Particles { Style = Crumbs, Burst = 7, IsPassing = true },
        new SceneObject("Strokes", new Vector3(0, 0, .1f))
        {
            ClimbMeshes.Grip.Airy(Rgba.Lerp(colour, Palette.White, .7f)), new Shared.Content.Fading { After = .12f },
        },
    };

    private static SceneObject Miss() => new("Miss") { new Particles { Style = Crumbs, StartSize = .2f, Burst = 22, IsPassing = true } };
}
