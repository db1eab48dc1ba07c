/*
 * Turns an item into a toy by hanging objects and behaviours on the SceneObject it is given. Roll
 * and Football expect the item's model as its first child; each method then builds the moving
 * parts and hands them to the behaviour that drives them. Meshes, particle styles and the ball
 * template are static and shared, while each call makes its own objects and Particles.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Things to play with: a dice that rolls, a goal with a ball, a machine that throws treats.</summary>
internal static class ItemToys
{
    /// <summary>The corners of a body of twenty triangles.</summary>
    private static readonly Vector3[] Spots = [.. Enumerable.Range(0, 12).Select(static i =>
    {
        const float golden = 1.618034f;
        // The low bits of i choose the two signs and i / 4 the plane: i = 6 gives a = -1, b = 1
        // and the second case, so (-1, 1.618, 0) before it is normalised.
        float a = i % 2 * 2 - 1, b = i / 2 % 2 * 2 - 1;
        return Vector3.Normalize((i / 4) switch { 0 => new(0, a, b * golden), 1 => new(a, b * golden, 0), _ => new Vector3(b * golden, 0, a) });
    })];

    private static readonly MeshRecipe BallShape = new("Football", 2600, static () => Kit.Ball(.5f, 6).Paint(static (p, _) =>
    {
        var way = Vector3.Normalize(p);
        float most = 0;
        foreach (var spot in Spots) most = MathF.Max(most, Vector3.Dot(way, spot));
        // Dark within about 21.6 degrees of a corner, whose cosine is .93. Neighbouring corners
        // are some 63 degrees apart, so the patches never touch.
        return most > .93f ? Palette.Ink : Palette.White;
    }).At(0, .5f, 0).Gloss(.5f));

    /// <summary>
    /// The mesh is built standing on y = 0, so the look is lowered by its radius to bring its
    /// middle to the origin of the object that carries the body and collider.
    /// </summary>
    private static readonly Template Ball = new(static () => new("Ball", scale: .5f, layer: Layers.IgnorePicks, tag: "Ball")
    {
        new Body { Mass = .25f }, new SphereCollider { Radius = .5f }, new ContactShade { Radius = .55f, Floor = 0 },
        new SceneObject("Look", position: new(0, -.5f, 0)) { BallShape.Drawn() },
    });

    private static readonly MeshRecipe BarShape = new("Winding Bar", 60, static () => Kit.Box(.70f, .10f, .05f, .024f, 1).TintA().Glow(.4f));

    private static readonly ParticleStyle
        Confetti = new()
        {
            Mesh = Art.Play.Cube, Colours = [Palette.Red, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.Pink], Size = .09f, Speed = 5,
            Spread = 60, Gravity = 7, Drag = .6f, Life = 1.4f
        },
        Puff = new()
        {
            Mesh = Art.Play.PlainBall, Colours = [Palette.White], Glow = .4f, Size = .14f, Speed = 1.4f, Spread = 100, Radius = .15f,
            Gravity = 0, Drag = .8f, Life = .5f
        };

    /// <summary>The dice turns about its own middle.</summary>
    public static void Roll(SceneObject item)
    {
        const float half = .25f;
        var model = item.Children[0];
        // Only the renderer goes off, not the object: the dice that replaces it hangs below this
        // same model.
        model.Require<MeshRenderer>().Enabled = false;
        // The two offsets cancel out, so the mesh stays where it was and only the pivot rises to
        // .25.
        var dice = new SceneObject("Dice", position: new(0, half, 0))
        {
            new SceneObject("Look", position: new(0, -half, 0)) { Leisure.Dice.Drawn(Palette.White) },
        };
        model.Add(dice);
        item.Add(new InteractableDiceBehavior { _model = dice.Transform });
    }

    public static void Football(SceneObject item)
    {
        var spot = new SceneObject("Ball Spot", position: new(0, .3f, 1.1f));
        // The same instances go to the behaviours and into the scene below, so what they play is
        // what is seen.
        var puff = new Particles { Style = Puff };
        var confetti = new Particles { Style = Confetti };
        var animator = new Animator(new StateTable().Add("Off").AddWhile(InteractableItemBehavior.ANIM_BOOL_TOGGLE));
        var goal = new InteractableSoccerGoalBehavior
        {
            _interactionAnimator = animator, _model = item.Children[0].Transform, _ballTemplate = Ball, _ballParent = spot.Transform,
            _ballDisappearEffect = puff,
        };
        item.Add(animator);
        item.Add(goal);
        item.Add(spot);
        item.Add(new SceneObject("Puff") { puff });
        item.Add(new BringsBall { Item = item.Require<GridItemBehaviour>(), Goal = goal });
        item.Add(new SceneObject("Line", position: new(0, .45f, -.25f), layer: Layers.IgnorePicks)
        {
            new BoxCollider { Size = new(1.4f, .8f, .3f), IsTrigger = true }, confetti,
            new SoccerGoalTriggerBehavior
            {
                _goalParticles = confetti, _itemBehavior = item.Require<GridItemBehaviour>(), _soccerGoalBehavior = goal,
            },
        });
    }

    /// <summary>Throws a treat for the pet, then winds up again.</summary>
    public static void Sweets(SceneObject item)
    {
        const float half = .35f;
        // The origin is the bar's left end, so scaling along x shrinks it towards there: at half
        // width it reaches from -.35 to 0.
        var bar = new SceneObject("Bar", position: new(-half, 0, 0))
        {
            new SceneObject("Filling", position: new(half, 0, 0)) { BarShape.Drawn(Palette.Mint) }
        };
        var parent = new SceneObject("Winding", position: new(0, 1.85f, 0))
        {
            new SceneObject("Well", position: new(0, -.02f, .03f)) { BarShape.Drawn(Palette.White) }, bar,
        };
        item.Add(parent);
        item.Add(new ObjectDispenser { _objectToDispense = PetParts.Treat, _rechargeBarParent = parent.Transform, _rechargeBar = bar.Transform });
        // Each key keeps the 180 degrees about y, so the machine only rocks by 7 degrees about z
        // and ends as it began.
        var throws = new Clip("On", .5f, loops: false)
            .Turn(ItemAbilities.Model, [(0, new(0, 180, 0)), (.2f, new(0, 180, 7)), (.5f, new(0, 180, -7)), (1, new(0, 180, 0))])
            .Call<ObjectDispenser>(.3f, static machine => machine.Dispense(machine.Object.Require<InteractableItemBehavior>()));
        item.Add(new SceneObject(ItemAbilities.Extra));
        ItemAbilities.Toggle(item, throws);
    }
}
