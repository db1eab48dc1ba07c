/*
 * Equips stands and chests, and holds the clips and particles they show. EquipStand gives an item
 * a place for a chest and the template from which one is made there; EquipChest gives a chest
 * without a stand its fall and its farewell. Both kinds of chest run on the same state table,
 * Moves, whose clips reach objects by name, so the names given while building must match those in
 * the clips.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>Chests in the home: how they fall from the sky, ripen on their stands, open and go.</summary>
internal static class ChestStandParts
{
    /// <summary>
    /// Clips look for these names: Hop is the object that is moved and squashed as a whole, Lid the
    /// part of the model that turns open.
    /// </summary>
    private const string Hop = "Hop", Lid = "Lid";
    private const float Top = .3f;

    /// <summary>Of a stand with its chest.</summary>
    public const float Height = 1.12f;

    private static readonly ParticleStyle
        Sparks = new()
        {
            Mesh = Treasure.StarShape, Colours = [Palette.YellowLight, Palette.White, Palette.PinkLight, Palette.BlueLight], Glow = .8f, Size = .32f,
            Speed = 4.2f, Spread = 80, Gravity = 5, Drag = .5f, Life = .8f,
        },
        Puff = new()
        {
            Mesh = Play.PlainBall, Colours = [Palette.White, Palette.VioletLight], Glow = .5f, Size = .38f, Speed = 1.6f, Spread = 100,
            Radius = .35f, Gravity = -.4f, Drag = .85f, Life = .6f
        },
        Glimmer = new()
        {
            Mesh = Treasure.StarShape, Colours = [Palette.YellowLight, Palette.White], Glow = .9f, Size = .2f, Speed = .9f, Spread = 45,
            Radius = .45f, Gravity = -.5f, Life = 1.1f, Rate = 5
        };

    /// <summary>
    /// The column of light is .52 wide in radius at its foot and .40 at a height of 5, and fades
    /// from .75 to nothing.
    /// </summary>
    private static readonly MeshRecipe Beam = new("Chest Beam", 200, static () =>
        Kit.Lathe([(.52f, 0, 0), (.40f, 5, 0)], 20, null, 1).Fade(.75f, 0).Paint(Palette.YellowLight).Glow(1));

    /// <summary>
    /// Key times are shares of the clip's length: the beam widens from nothing within .16 seconds,
    /// stays until .48 and is thin again at .8. Its height is kept throughout.
    /// </summary>
    private static readonly Clip Shining = new Clip("Shine", .8f)
        .Scale("Light", [(0, new(0, 1, 0)), (.2f, Vector3.One), (.6f, Vector3.One), (1, new(0, 1, 0))]);

    /// <summary>
    /// Spawn and the cancel trigger lead back to Rest, which shuts the lid and restores the size;
    /// the others name no next state. The opening leaves the lid at 112 degrees and Shut starts
    /// from there, so the two numbers belong together. While the timer runs, the chest shivers once
    /// in each 3.2 seconds, from about 2.6 to 3.1. In the opening, the burst comes at .42 of .9
    /// seconds, just after the lid begins to turn at .38.
    /// </summary>
    private static readonly StateTable Moves = new StateTable()
        .Add("Rest", new Clip("Rest", .1f).Turn(Lid, [(0, default)]).Scale(Hop, [(0, 1f)]))
        .AddTriggered("Spawn", Falling(), next: "Rest")
        .AddTriggered(PedestalChestBehaviour.ANIM_TRIGGER_ACTIVATETIMER, new Clip("Timer", 3.2f, loops: true)
            .Scale(Hop, [(0, Vector3.One), (.5f, new(1.015f, .985f, 1.015f)), (1, Vector3.One)])
            .Turn(Hop, [(.82f, default), (.86f, new(0, 0, 3)), (.90f, new(0, 0, -3)), (.94f, new(0, 0, 2)), (.98f, default)]))
        .AddTriggered(PedestalChestBehaviour.ANIM_TRIGGER_READY, new Clip("Ready", 1.1f, loops: true)
            .Move(Hop, [(0, default), (.18f, new(0, .26f, 0)), (.36f, default), (.46f, new(0, .10f, 0)), (.56f, default)], Ease.InOutQuad)
            .Scale(Hop, [(0, new(1.08f, .90f, 1.08f)), (.1f, new(.95f, 1.08f, .95f)), (.36f, new(1.10f, .88f, 1.10f)), (.50f, Vector3.One),
                (.9f, Vector3.One), (1, new(1.08f, .90f, 1.08f))])
            .Turn(Lid, [(0, default), (.2f, new(16, 0, 0)), (.36f, default)])
            .Switch("Glimmer", (0, true)))
        .AddTriggered(PedestalChestBehaviour.ANIM_TRIGGER_OPEN, new Clip("Open", .9f)
            .Scale(Hop, [(0, Vector3.One), (.35f, new(1.16f, .78f, 1.16f)), (.5f, new(.86f, 1.22f, .86f)), (.7f, new(1.06f, .95f, 1.06f)),
                (1, Vector3.One)])
            .Turn(Hop, [(0, default), (.08f, new(0, 0, 4)), (.16f, new(0, 0, -4)), (.24f, new(0, 0, 4)), (.32f, new(0, 0, -4)), (.4f, default)])
            .Turn(Lid, [(.38f, default), (.62f, new(112, 0, 0))], Ease.OutBack)
            .Switch("Burst", (0, false), (.42f, true)))
        .AddTriggered(PedestalChestBehaviour.ANIM_TRIGGER_CANCEL,
            new Clip("Shut", .35f).Turn(Lid, [(0, new(112, 0, 0)), (1, default)], Ease.OutBounce), next: "Rest")
        .AddTriggered(PedestalChestBehaviour.ANIM_TRIGGER_CLOSE, new Clip("Close", .3f).Scale(Hop, [(0, 1f), (1, 0f)], Ease.InBack));

    /// <summary>What is seen where a chest was.</summary>
    private static readonly Template Vanishing = new(static () => new("Vanishing", position: new(0, .4f, 0))
    {
        new Particles { Style = Puff, Burst = 16, IsPassing = true }, new MatchCurvedPosition(),
    });

    /// <summary>
    /// The chest shrinks to nothing from .85 on, and the call at the end destroys the object that
    /// carries the player, with all its children, so nobody else has to clear it away.
    /// </summary>
    private static readonly Clip SpringingOpen = new Clip("Springing Open", 1)
        .Scale(Hop, [(0, new(1.2f, .74f, 1.2f)), (.12f, new(.88f, 1.2f, .88f)), (.25f, Vector3.One), (.85f, Vector3.One), (1, default)])
        .Turn(Lid, [(0, default), (.2f, new(112, 0, 0))], Ease.OutBack)
        .Switch("Burst", (0, false), (.05f, true))
        .Call<ClipPlayer>(1, static chest => chest.Object.Destroy());

    /// <summary>The last that is seen of a chest that stood about.</summary>
    private static readonly Template Springing = new(static () =>
    {
        // Only the burst is wanted here; the clip switches it on by its name after .05 seconds.
        var (_, burst) = Effects();
        return new("Springing Open")
        {
            new ClipPlayer(SpringingOpen) { PlaysAtOnce = true }, burst,
            new SceneObject(Hop) { new SceneObject("Turned", angles: new(0, 180, 0)) { Chests.Common.Create("Body") } },
        };
    });

    private static readonly Template<PedestalChestBehaviour> Chest = new(BuildChest);

    /// <summary>Makes a stand of a plain pedestal.</summary>
    public static void EquipStand(SceneObject item)
    {
        // The same object serves twice: the slot behaviour puts its chest into it, and
        // RoomForChest refers to it as its Place.
        var place = new SceneObject("Chest", position: new(0, Top, 0));
        var waypoint = PlayerCharacterParts.Waypoint("Waypoint", new(0, .4f, 0));
        // The item must already have its pedestal as first child. The chest's place hangs on that
        // and moves along with it, while the waypoint hangs on the item itself.
        item.Children[0].Add(place);
        item.Children[0].Add(new SceneObject("Room for a Chest", new Vector3(0, Top, 0)) { new RoomForChest { Place = place } });
        item.Add(waypoint);
        item.Add(new ChestSlotGridItemBehavior
        {
            _pedestalChestTemplate = Chest, _pedestalChestContainer = place.Transform,
            _waypointGuideTarget = waypoint.Require<WaypointGuideTarget>()
        });
    }

    /// <summary>Lets a chest that stands about fall from the sky, and spring open before it goes.</summary>
    public static void EquipChest(SceneObject item)
    {
        var model = item.Children[0];
        // The model, which has to be the first child, takes the name that the clips look for;
        // under another name it would neither fall nor bounce.
        model.Name = Hop;
        var (beam, burst) = Effects();
        var animator = new Animator(Moves);
        item.Add(animator);
        item.Add(new ChestSpawnEffectBehavior { _animator = animator, _tallStrikeEffect = beam, _burstEffect = burst });
        // The farewell is a template with a body of its own, not the model of this chest.
        item.Add(new ChestRemoveEffectBehavior { _disappearEffect = Springing });
        item.Add(beam);
        item.Add(burst);
    }

    /// <summary>
    /// Each chest gets its own animator and effects, while the state table is shared. The spawn
    /// effect and the chest's behaviour hold the same animator, so fall, timer and opening follow
    /// one another in one set of states. Glimmer starts inactive until the Ready clip switches it
    /// on.
    /// </summary>
    private static SceneObject BuildChest()
    {
        var (beam, burst) = Effects();
        var animator = new Animator(Moves);
        var appearing = new ChestSpawnEffectBehavior { _animator = animator, _tallStrikeEffect = beam, _burstEffect = burst };
        return new("Pedestal Chest")
        {
            new PedestalChestBehaviour { _animator = animator, _disappearEffect = Vanishing, _chestSpawnEffectBehavior = appearing },
            appearing, animator,
            new SceneObject(Hop) { Chests.Common.Create("Body") }, beam, burst,
            new SceneObject("Glimmer", position: new(0, .5f, 0), active: false) { new Particles { Style = Glimmer, IsEmitting = true } },
        };
    }

    /// <summary>
    /// Makes a new pair at each call, both inactive. Switching the beam on is enough to show it, as
    /// its player starts at once; that player finds the drawn part by the name Light.
    /// </summary>
    private static (SceneObject Beam, SceneObject Burst) Effects()
    {
        var light = Beam.Drawn();
        light.Pass = DrawPass.Soft;
        return (new("Beam", active: false) { new ClipPlayer(Shining) { PlaysAtOnce = true }, new SceneObject("Light") { light } },
            new("Burst", position: new(0, .3f, 0), active: false) { new Particles { Style = Sparks, Burst = 26 } });
    }

    /// <summary>
    /// The chest drops from 7 units up and lands after .29 seconds, bounces to .45 at .41, is down
    /// again at .54 and has its plain shape back at .70. Each landing is matched by a squash at the
    /// same key time, so the two lists must be changed together.
    /// </summary>
    private static Clip Falling() => new Clip("Spawn", .9f)
        .Move(Hop, [(0, new(0, 7, 0)), (.32f, default), (.46f, new(0, .45f, 0)), (.60f, default)], Ease.InQuad)
        .Scale(Hop, [(0, new(.85f, 1.2f, .85f)), (.32f, new(1.28f, .68f, 1.28f)), (.46f, new(.94f, 1.08f, .94f)), (.60f, new(1.10f, .88f, 1.10f)),
            (.78f, Vector3.One)]);
}
