/*
 * Builds what the runner meets on the road: collectables, gates, walls, traps and a surprise. The
 * public methods choose looks, sizes and places, and leave the wiring of game components to
 * Collectable, Trap, Wall and Looks. Colliders made here are triggers that notice the Runners mask
 * only; the bricks of a wall have bodies of their own. Each method returns something new that
 * still has to be put into a section. ScoreWall alone returns a component, on an object at the
 * origin, for its caller to place.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using static TitanDashStatic;

/// <summary>What lies in the runner's way. Each stands on its own place of a section.</summary>
internal static class TitanItems
{
    /// <summary>Whom things on the road notice: not the ground, nor the bricks that fly about.</summary>
    public static readonly int Runners = Layers.Mask(Layers.Player);

    /// <summary>No brick holds up a titan who has come so far.</summary>
    private static readonly int Bricks = ~Layers.Mask(Layers.Player, Layers.Limbs);

    /// <summary>
    /// Walls on the road are three bricks high, those for the flying titan five.
    /// </summary>
    private const int BrickRows = 3, TallRows = 5;
    private const float Reach = .28f, LaneOfHalf = 1;

    /// <summary>From a button to what it does, so that a runner sees it.</summary>
    private const float Ahead = 6.5f;

    /// <summary>
    /// The number stands in for chance: the same one always gives the same heading and hop, while
    /// neighbours differ in both.
    /// </summary>
    public static SceneObject Dreamling(Color team, Vector3 place, int number)
    {
        var look = new MeshRenderer { Mesh = TitanMeshes.Dreamling };
        // Product first, then remainder, so for numbers from 0 up the heading lies between 168 and
        // 191, about 180. Number 0 gives 168; 1 gives 47 % 24 = 23 and so 191; 2 gives 94 % 24 =
        // 22 and so 190.
        float heading = 180 + number * 47 % 24 - 12;
        return Collectable("Dreamling", place, CollectableType.Character, look, team, .38f, new SceneObject("Body")
        {
            new SceneObject("Look", Vector3.Zero, angles: new(0, heading, 0), scale: .78f) { look }, new Hopping { Phase = number * .37f },
        });
    }

    /// <summary>A note, as they are counted above. However it turns, the runner sees its face.</summary>
    public static SceneObject Gem(Vector3 place)
    {
        var look = Treasure.Bill.Drawn();
        return Collectable("Gem", place, CollectableType.Gem, look, Color.NoColor, .25f, new SceneObject("Body")
        {
            new SceneObject("Look", new Vector3(0, .5f, 0), angles: new(-50, 0, 0), scale: 1.9f)
            {
                // The turning sits inside the tilted object: on the same one, it would work
                // against the fixed tilt of -50.
                new SceneObject("Note") { look, new Whirling { DegreesPerSecond = 120 } },
            },
        });
    }

    public static SceneObject Shoes(Vector3 place)
    {
        var look = FighterMeshes.GoldenBoot.Drawn();
        return Collectable("Shoes", place, CollectableType.Shoe, look, Color.NoColor, .4f, new SceneObject("Body")
        {
            new SceneObject("Look", new Vector3(0, .25f, 0), scale: 1.7f)
            {
                // Turns the holder and not the boots, so the pair goes round its common middle.
                new Whirling { DegreesPerSecond = 90 }, new SceneObject("Left", position: new(-.14f, 0, 0)) { look },
                new SceneObject("Right", position: new(.14f, 0, 0)) { FighterMeshes.GoldenBoot.Drawn() },
            },
        });
    }

    /// <summary>Across the whole road: nobody keeps his colour.</summary>
    public static SceneObject ColourGate(Color team, Vector3 place)
    {
        // One look for each colour, all switched off. The gate takes them as its parts, and the
        // visual gets the same array to choose from, so it must not be built twice.
        var looks = Looks(isWide: true);
        var gate = RoadParts.Gate("Colour Gate", place, Runners, null, isWide: true, looks);
        gate.Add(new ColorGateVisual { _color = team, _gatesByColor = looks });
        return gate;
    }

    /// <summary>A giant runs before the gates: what they say must be read over his head.</summary>
    private const float BeforeCap = 6, BeforeBar = -.24f;

    /// <param name="side">-1 for the left half of the road, 1 for the right one.</param>
    public static SceneObject SizeGate(Color team, int size, int side, float z)
    {
        // Needs its own set, as ColourGate does: an object can hang in only one gate.
        var looks = Looks(isWide: false);
        // Starts empty. Gate, Promise and visual share this one label, so the text that one of
        // them writes is the text the others see.
        var amount = new Label("", Theme.Floating(112, Theme.Go));
        var gate = RoadParts.Gate("Size Gate", new(side * LaneOfHalf, 0, z), Runners, amount, isWide: false, looks);
        // The child "Text" comes from RoadParts.Gate, which is given the label for it; hence the
        // lookup after the gate is made and before Promise takes its transform.
        var text = gate.Find("Text")!;
        (text.Transform.LocalPosition, text.Require<WorldPanel>().Nearness) = (new(0, 0, BeforeBar), BeforeCap);
        gate.Add(new Promise { Text = amount, Sign = text.Transform });
        gate.Add(new SizeColorGateVisual { _color = team, _sizeScore = size, _sizeScoreTextMesh = amount, _gatesByColor = looks });
        return gate;
    }

    /// <summary>Bursts before its own colour and stops every other.</summary>
    /// <param name="side">-1 for the left half of the road, 1 for the right one.</param>
    public static SceneObject Wall(Color team, int side, float z) => Wall(team, 0, 3, new(side * LaneOfHalf, 0, z), Teams.Bricks).Object;

    /// <summary>Across the whole road; asks for a size.</summary>
    public static SceneObject GreyWall(int level, float z) => Wall(Color.NoColor, level, 6, new(0, 0, z), Teams.Bricks).Object;

    /// <summary>For the flying titan.</summary>
    public static WallVisual ScoreWall(Rgba colour) =>
        Wall(Color.NoColor, 0, 8, default, [new Material("Score Wall") { Colour = colour }], isForTitan: true);

    /// <summary>A wheel of thorns that rolls from side to side.</summary>
    public static SceneObject Disc(float z, bool startsInMiddle) => Trap("Disc", z, DeathSource.trap_disc, TrapClips.Rolling, startsInMiddle,
        new SceneObject("Wheel", new Vector3(0, 1, 0))
        {
            new SceneObject("Disc") { TitanMeshes.ThornWheel.Drawn() },
            new SceneObject("Face", position: new(0, 0, -.27f)) { TitanMeshes.ThornFace.Drawn() },
            new SphereCollider { Radius = .62f, IsTrigger = true, Meets = Runners }, new CollisionTrapCollider(),
        }, new SceneObject("Rail") { TitanMeshes.Rail.Drawn() });

    /// <summary>A bar that turns in the middle of the road; both edges are safe.</summary>
    public static SceneObject SpinningBoard(float z, bool startsInMiddle) => Trap(
        "Spinning Board", z, DeathSource.trap_spike_spinning_board, TrapClips.Turning, startsInMiddle,
        new SceneObject("Bar", new Vector3(0, .62f, 0), scale: .8f)
        {
            TitanMeshes.ThornBar.Drawn(), new BoxCollider { Size = new(1.9f, .5f, .4f), IsTrigger = true, Meets = Runners },
            new CollisionTrapCollider(),
        }, new SceneObject("Post") { TitanMeshes.ThornPost.Drawn() });

    /// <summary>Fills one half of the road and rises in between.</summary>
    public static SceneObject Board(float z, int side) => Trap("Board", z, DeathSource.trap_spike_board, TrapClips.Rising, startsInMiddle: side > 0,
        new SceneObject("Thorns", position: new(side * .95f, 0, 0))
        {
            TitanMeshes.ThornBoard.Drawn(), new CollisionTrapCollider(),
            new BoxCollider { Size = new(1.5f, .8f, 1.2f), Centre = new(0, .3f, 0), IsTrigger = true, Meets = Runners },
        });

    /// <summary>A club that swings to and fro over one half of the road.</summary>
    public static SceneObject Stick(float z, int side) => Trap("Stick", z, DeathSource.trap_spike_stick, TrapClips.Swinging, startsInMiddle: side > 0,
        new SceneObject("Thorns", position: new(side * .95f, 0, 0))
        {
            TitanMeshes.ThornPost.Drawn(), new CollisionTrapCollider(),
            new BoxCollider { Size = new(1.4f, 1.6f, .4f), Centre = new(0, .8f, 0), IsTrigger = true, Meets = Runners },
            new SceneObject("Club", position: new(0, .3f, 0))
            {
                new SceneObject("Look", new Vector3(0, .95f, 0), angles: new(0, 0, 90), scale: .85f) { TitanMeshes.ThornBar.Drawn() },
            },
        });

    /// <summary>Whoever steps on the button lets a toy out of each box. It is good for nothing but a smile.</summary>
    public static SceneObject Surprise(float z)
    {
        // One animator serves both boxes, and the button holds the same one, so stepping on it can
        // set them going together.
        var animator = new Animator(TrapClips.Surprise);
        var surprise = new SceneObject("Surprise", position: new(0, 0, z))
        {
            animator, new ButtonCollider { _animator = animator },
            new BoxCollider { Size = new(1.1f, 2, .8f), Centre = new(0, 1, 0), IsTrigger = true, Meets = Runners }, TitanMeshes.BuzzerSeat.Drawn(),
            new SceneObject("Buzzer", position: new(0, .07f, 0)) { TitanMeshes.Buzzer.Drawn() },
        };
        // Both boxes are called "Box", but toy and lid carry the side in their names, "Left Toy"
        // or "Right Lid", and can be told apart under the one animator. Keep the names in step
        // with TrapClips.Surprise.
        foreach (var (name, side) in (ReadOnlySpan<(string, int)>)[("Left", -1), ("Right", 1)])
            surprise.Add(new SceneObject("Box", new Vector3(side * 2.9f, -.1f, Ahead), angles: new(0, side * 24, 0))
            {
                TitanMeshes.ToyBox.Drawn(side < 0 ? Palette.Blue : Palette.Mint), new ContactShade { Sides = new(1.2f, 1.2f) },
                new SceneObject(name + " Toy", position: new(0, .1f, 0))
                {
                    TitanMeshes.ToySpring.Drawn(),
                    new SceneObject("Head", new Vector3(0, .62f, 0), new(0, 180, 0), .75f)
                    {
                        TitanMeshes.Dreamling.Drawn(side < 0 ? Palette.Pink : Palette.Yellow, Palette.Skins[0]),
                    },
                },
                new SceneObject(name + " Lid", position: new(0, .8f, .5f)) { TitanMeshes.ToyLid.Drawn() },
            });
        return surprise;
    }

    /// <summary>
    /// The renderer in look must already hang somewhere inside body, for here it is only passed to
    /// the visual and not added. The trigger and the shade stay outside body, so hopping or turning
    /// moves neither: the place to touch stays between .22 and .78 above the ground.
    /// </summary>
    private static SceneObject Collectable(
        string name, Vector3 place, CollectableType type, MeshRenderer look, Color team, float shade, SceneObject body) => new(name, place)
    {
        new CollectableVisual { _meshRenderer = look, _collectableType = type, _color = team, _colorMaterials = Teams.Cloth },
        new SphereCollider { Radius = Reach, Centre = new(0, .5f, 0), IsTrigger = true, Meets = Runners },
        body, new SceneObject("Shade") { new ContactShade { Radius = shade } },
    };

    /// <summary>
    /// Puts the animator on the outer object, with the thorns below it. All callers place a
    /// CollisionTrapCollider directly on the thorns, where it is picked up for the visual. Board
    /// and Stick make startsInMiddle from their side, 1 giving true and -1 false, so two of them on
    /// opposite sides do not start alike.
    /// </summary>
    private static SceneObject Trap(
        string name, float z, DeathSource source, StateTable moves, bool startsInMiddle, SceneObject thorns, SceneObject? stand = null)
    {
        var animator = new Animator(moves);
        var camera = new VirtualCamera { FollowOffset = new(3.2f, 5, -9), FieldOfView = 34, BlendSeconds = .35f };
        var trap = new SceneObject(name, position: new(0, 0, z))
        {
            animator, new CollisionTrapVisual
            {
                _movingAnimator = animator, _collisionTrapColliders = [thorns.Require<CollisionTrapCollider>()], _collisionCamera = camera,
                _deathSource = source, _startAnimationMiddle = startsInMiddle,
            },
            thorns, new SceneObject("Camera") { camera },
        };
        // Beside the thorns and not under them, so rail or post stays put while they move. Board
        // and Stick have none.
        if (stand != null) trap.Add(stand);
        return trap;
    }

    /// <summary>
    /// Makes every wall. A half wall has 3 columns, the grey one 6 and the score wall 8; a level of
    /// 0 comes with the walls that ask for no size. It returns the component, from which the road
    /// walls take the object.
    /// </summary>
    private static WallVisual Wall(Color team, int level, int columns, Vector3 place, IReadOnlyList<Material> colours, bool isForTitan = false)
    {
        // Trigger and shade are measured from the same columns as the bricks, so they fit any
        // width.
        float wide = columns * Roadway.BrickWide;
        var needed = new Label("", Theme.Floating(80, Theme.Off));
        var plate = WorldPanel.WithText("Level", needed, new(0, .75f, -.45f), facesCamera: false);
        var camera = isForTitan ? TitanRoad.BehindTitan(.3f)
            : new VirtualCamera { FollowOffset = new(5, 3.4f, -8), FieldOfView = 36, BlendSeconds = .3f };
        // The titan's bricks get a mask of all layers but Player and Limbs, so that neither his
        // body nor his limbs are stopped by them. Walls on the road keep the default.
        var bricks = isForTitan ? RoadParts.Bricks(columns, TallRows, 1.6f, Bricks) : RoadParts.Bricks(columns, BrickRows);
        // Gathered once, after the bricks exist, and shared by visual and burst. Bricks added
        // later would be missing from both.
        Body[] bodies = [.. bricks.GetAllInChildren<Body>()];
        var wall = new WallVisual
        {
            _scoreRoadWall = isForTitan, _color = team, _wallLevel = level, _wallLevelText = needed, _wallLevelTextObject = plate,
            _colorMaterials = colours, _rigidbodies = bodies, _meshRenderers = [.. bricks.GetAllInChildren<MeshRenderer>()], _camera = camera,
        };
        var burst = new WallBurst { Bricks = bodies };
        // Handlers run in the order they were added: the bricks are thrown first, then the shade
        // goes out.
        wall.Burst += burst.Throw;
        var shade = new SceneObject("Shade") { new ContactShade { Sides = new(wide + .6f, 1.1f) } };
        wall.Burst += _ => shade.SetActive(false);
        // The trigger is 3 high with its centre at 1.5, so it stands on the road. Runners covers
        // the score wall as well, because TitanFighters puts the titan on the same layer as the
        // runner.
        _ = new SceneObject("Wall", place)
        {
            wall, new BoxCollider { Size = new(wide, 3, .7f), Centre = new(0, 1.5f, 0), IsTrigger = true, Meets = Runners },
            burst, shade, bricks, plate, new SceneObject("Camera") { camera },
        };
        return wall;
    }

    /// <summary>
    /// Follows Teams.All, so the place in the array matches the colour's number. All start
    /// inactive, and which one shows is left to the gate's visual.
    /// </summary>
    private static SceneObject[] Looks(bool isWide) =>
        [.. Teams.All.Select(team => RoadParts.GateLook(Teams.Of(team), isWide, team.ToString(), active: false))];
}
