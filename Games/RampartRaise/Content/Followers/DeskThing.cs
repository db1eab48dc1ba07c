namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A kind of thing that lies on the desk and wants to be carried away.</summary>
/// <param name="Sides">How wide it is along x and z.</param>
/// <param name="People">So many carry it.</param>
/// <param name="Tag">How high its count hangs, where one over it would hang before the shredder's mouth, or below the keys.</param>
/// <param name="Value">So many new people come of it.</param>
public sealed record DeskThing(MeshRecipe Look, Vector2 Sides, int People, int Value, float Height = .5f, float Size = 1, float? Tag = null)
{
    private const float Beside = .40f, Apart = .66f, BetweenRows = .64f, Carriers = 1.1f;

    /// <summary>So few find room before it and beside it, and nobody is hidden behind what he carries.</summary>
    private const int Few = 8;

    /// <summary>Its shade lies on what is printed on the mat.</summary>
    private const float OnPrint = .03f;

    /// <summary>Above the caps of those who carry it: at the height of their heads it would hide their faces.</summary>
    private const float Overhead = 2.05f;

    /// <summary>What is tall, or has people all around it, rests on the hands of those before it: higher up it would hover.</summary>
    private const float InHands = 1.12f;

    public static readonly DeskThing
        Ball = new(Desk.PaperBall, new(.9f, .9f), 2, 0, .8f, 1.05f),
        Eraser = new(Desk.Eraser, new(1.35f, .7f), 3, 1, .5f, 1.25f),
        Pencil = new(Desk.Pencil, new(3.4f, .36f), 4, 1, .4f, .9f),
        Test = new(Desk.Test, new(2.8f, 2), 7, 1, .2f, .86f),
        Mug = new(Desk.Mug, new(2.6f, 2.1f), 12, 2, 2.2f, .78f),
        Clock = new(Desk.AlarmClock, new(2.3f, 1.1f), 20, 0, 2.5f, 1.1f, 1.5f),
        Jam = new(Crockery.JamJar, new(1.3f, 1.3f), 8, 1, 1.5f, 1.05f),
        Milk = new(Crockery.MilkCarton, new(1.5f, 1.5f), 10, 1, 2.8f, .85f),
        Dictionary = new(Desk.Dictionary, new(3, 2.2f), 16, 1, .8f, .78f),
        Teapot = new(Crockery.Teapot, new(3.8f, 2.6f), 22, 0, 2.5f, .76f, 1);

    /// <summary>A brick that whoever is free brings to the house by himself.</summary>
    public static readonly Template Brick = new(static () =>
    {
        Rgba[] colours = [Palette.Red, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.OrangeLight];
        var brick = new DeskThing(Desk.Brick, new(.1f, .1f), 1, 0, .25f).Build(default, 0, colours[Dice.Next(colours.Length)]);
        var liftable = brick.Require<Liftable>();
        (liftable.ConstructionPart, liftable._dontShowUI) = (true, true);
        liftable.LiftSlots[0].LocalPosition = Vector3.Zero;
        return brick;
    });

    /// <summary>Whoever carries it past a face hides that.</summary>
    public bool IsTall => Height * Size > 1;

    /// <summary>Whether somebody would stand in it, so far from its middle, however it is turned.</summary>
    public bool Covers(Vector3 from)
    {
        const float body = .3f;
        return from.Length() < (Sides.X + Sides.Y) * Size / 4 + body;
    }

    public SceneObject Build(Vector3 place, float turn, Rgba? tint = null)
    {
        var look = new SceneObject("Look") { Look.Drawn(tint) };
        var tray = IsTall ? BuildTray() : null;
        if (tray != null) look.Add(tray);
        var model = new SceneObject("Model", scale: Size) { look };
        var rotator = new SceneObject("Rotator", angles: new(0, turn, 0)) { model };
        var shade = new ContactShade { Sides = Sides * Size + new Vector2(.5f), Floor = OnPrint };
        var content = new SceneObject("Content") { rotator, shade };
        var coat = new Coat();
        // Whoever leads them on foot has his place beside it and all who carry it.
        var agent = new WalkAgent
        {
            Speed = 1.9f, Radius = .3f, MakesRoom = true, TurnsToItsWay = false, Enabled = false,
            StoppingDistance = MathF.Max(Sides.X, Sides.Y) * Size / 2 + Carriers,
        };
        var liftable = new Liftable
        {
            Value = Value, Model = model.Transform, ModelRotator = rotator.Transform, _contentTransform = content.Transform, _agent = agent,
            _myOutline = coat,
            UIOffset = Tag ?? Height * Size + .55f, _liftOffset = Crowd.Size * (People > Few || IsTall ? InHands : Overhead), _liftSwayAmount = 8,
        };
        var thing = new SceneObject(Look.Name, place)
        {
            liftable, new SphereCollider { IsTrigger = true, Centre = new(0, .4f, 0) }, agent, coat, content,
            new ThrownIn { Thing = liftable, Shade = shade, Look = look.Transform, Tray = tray },
            new BoxCollider { IsTrigger = true, Size = new(Sides.X * Size + .3f, Height * Size + .3f, Sides.Y * Size + .3f),
                Centre = new(0, Height * Size / 2, 0) },
        };
        // Half a turn would take the free side, where nobody stands, to the front.
        var turned = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.IEEERemainder(turn, 180) * MathF.PI / 180);
        foreach (var at in Slots())
        {
            var slot = new SceneObject("Slot", Vector3.Transform(at, turned));
            thing.Add(slot);
            liftable.LiftSlots.Add(slot.Transform);
        }

        return thing;
    }

    /// <summary>As large as the thing on the desk, so that it reaches to their hands.</summary>
    private SceneObject BuildTray()
    {
        var tray = new SceneObject("Tray", active: false) { Desk.Tray.Airy() };
        tray.Transform.LocalScale = new(Sides.X / 2, 1, Sides.Y / 2);
        return tray;
    }

    /// <summary>Around its edge; whoever finds no room there stands in the next row.</summary>
    private IEnumerable<Vector3> Slots()
    {
        int left = People;
        for (float away = Beside; left > 0; away += BetweenRows)
        {
            float wide = Sides.X * Size + away * 2, deep = Sides.Y * Size + away * 2, around = 2 * (wide + deep);
            var (from, length) = People <= Few ? (around - deep, wide + deep * 2) : (0, around);
            int here = Math.Min(left, (int)(length / Apart));
            for (int i = 0; i < here; i++) yield return On(wide, deep, (from + (i + .5f) / here * length) % around);
            left -= here;
        }

        static Vector3 On(float wide, float deep, float way)
        {
            if (way < wide) return new(way - wide / 2, 0, -deep / 2);
            way -= wide;
            if (way < deep) return new(wide / 2, 0, way - deep / 2);
            way -= deep;
            return way < wide ? new(wide / 2 - way, 0, deep / 2) : new(-wide / 2, 0, deep / 2 - (way - wide));
        }
    }
}
