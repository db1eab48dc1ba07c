/*
 * Builds the last segment of a level: a finish line with a paved approach, a container for walls,
 * and an end place with cup, confetti and portal. Segment makes two bare transforms first and
 * gives each both to FinalRun and to the object that it belongs to, so that neither has to be
 * looked up. Wall and Ground are handed to FinalRun as templates instead of being placed here.
 * Wall, End and Portal are wired in the same way: one instance is held by a component and also
 * hung in the tree, so both places must keep naming the same one.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Gameplay;
using Quandrel.Runtime;

/// <summary>The finish line, the walls with their monsters behind it, and the place where the winner stands.</summary>
internal static class FinalStretch
{
    /// <summary>From the finish line to the first wall's ground: all must have become one by then.</summary>
    private const int Approach = 2;

    private const int PiecesBehind = 6;
    /// <summary>
    /// EndAfter counts from the end transform: the winner's trigger stands at 7, the goal line at
    /// 7.35 and the far pylons at 22.
    /// </summary>
    private const float EndAfter = 7, MonsterAside = 1.5f, MonsterSize = 1.3f;

    /// <summary>From the winner's place to the cup.</summary>
    private const float BehindGoal = 3.3f;

    /// <summary>Balloons on pylons hang high: nearer to us they would fill the picture.</summary>
    private const float BurstBefore = 6.5f;

    /// <summary>From the winner's place to the line that he has reached, and to the pylons around the trophy.</summary>
    private const float LineBeyond = .35f, PylonsBeyond = 15;

    /// <summary>Confetti rains there: before the team it would lie on faces.</summary>
    private const float BehindTeam = -12;

    /// <summary>Numbers stand on the bricks, so that one sees the monsters' faces.</summary>
    private static readonly Vector3 BelowHead = new(0, -2.15f, -.1f);

    /// <summary>Where monsters fly, as shares of the view: to either side, and below the counters.</summary>
    private static readonly Vector2[] OverStands = [new(.24f, .58f), new(.76f, .58f)];

    private static readonly Rgba[] Colours = [0x4FD1B0, 0xFF9A3E, 0xFF6FA5, 0x9A7BF0, 0x45B4F7, 0xF5C02E];

    /// <summary>What monsters do on their walls, and the beaten ones behind the winner.</summary>
    internal static readonly Clip
        Bob = new Clip("Bob", 1.1f, loops: true).Scale("Body", [(0, Vector3.One), (.5f, new(1.06f, .92f, 1.06f)), (1, Vector3.One)]),
        Sway = new Clip("Sway", 1.4f, loops: true).Turn("Body", [(0, new(0, 0, -7)), (.5f, new(0, 0, 7)), (1, new(0, 0, -7))]),
        Stamp = new Clip("Stamp", .8f, loops: true).Move("Body", [(0, default), (.4f, new(0, .3f, 0)), (.8f, default), (1, default)]);

    private static readonly MonsterItem[] Monsters =
    [
        new(0, 2, Cyclops(0xFF7FAE)), new(0, 3, Gobbler(0x9A7BF0)), new(1, 4, Cyclops(0x2FCDA6)), new(2, 6, Gobbler(0xFF8A2E)),
        new(3, 99, Cyclops(0xF5533F)), new(3, 99, Gobbler(0x2678D1)), new(0, 0, Gobbler(0x53407F), Boss: true),
    ];

    /// <summary>
    /// Clips find their parts by name, so Portal's children must stay "Ring" and "Light". Closed
    /// holds both at zero, the scale they are also built with. Once triggered, the ring overshoots
    /// to 1.25, falls back to 1 and ends at 1.05, while the light first spreads flat (1 wide, .2
    /// high) and then narrows to .7 and rises to 1.6.
    /// </summary>
    private static readonly StateTable Gate = new StateTable()
        .Add("Closed", new Clip("Closed", 1).Scale("Ring", [(0, 0), (1, 0)]).Scale("Light", [(0, 0), (1, 0)]))
        .AddTriggered("Portal", new Clip("Portal", .8f)
            .Scale("Ring", [(0, 0), (.3f, 1.25f), (.45f, 1), (1, 1.05f)])
            .Scale("Light", [(0, Vector3.Zero), (.35f, new(1, .2f, 1)), (1, new(.7f, 1.6f, .7f))])
            .Turn("Ring", [(0, default), (1, new(0, 240, 0))]));

    public static Template<LevelSegment> Segment { get; } = new(static () =>
    {
        Transform container = new(), end = new();
        var segment = new SceneObject("Final Stretch")
        {
            new LevelSegment { _length = Approach * SprintMeshes.PieceLength },
            new FinalRun { _wallTemplate = new(Wall), _groundTemplate = new(Ground), _end = end, _runContainer = container },
            FinishLine(),
            new SceneObject("Walls", container), End(end),
        };
        // Pave fills pieces 0 and 1, so the container starts at the place where piece 2 would lie.
        // The segment's length ends there too: it leaves out the walls and the end place.
        container.LocalPosition = new(0, 0, Approach * SprintMeshes.PieceLength);
        Course.Pave(segment, 0, Approach);
        return segment;
    });

    /// <summary>
    /// The box is 4 high with its middle at 2, so it rests on the ground. As a trigger it reports
    /// runners without stopping them, and Meets limits it to their layer.
    /// </summary>
    private static SceneObject FinishLine()
    {
        var line = new SceneObject("Finish Line")
        {
            new FinalRunStartTrigger(), SprintMeshes.FinishLine.Airy(),
            new BoxCollider { Size = new(12, 4, .4f), Centre = new(0, 2, 0), IsTrigger = true, Meets = SprintLayers.Runners },
        };
        AddPylons(line);
        return line;
    }

    /// <summary>
    /// Serves the finish line and the winner's place alike. Each bunch fans out around the pylon's
    /// top: for side 1 the balloons roll by 30, 6 and -18 degrees, for side -1 by 18, -6 and -30,
    /// so the two bunches lean as mirror images. Only the middle balloon is also tipped by 10.
    /// </summary>
    private static void AddPylons(SceneObject line)
    {
        foreach (int side in SprintMeshes.Sides)
        {
            var pylon = new SceneObject("Pylon", position: new(side * 4.5f, -.1f, 0)) { SprintMeshes.Pylon.Drawn(Palette.Red) };
            Rgba[] colours = [Palette.Orange, Palette.Pink, Palette.Mint];
            for (int i = 0; i < colours.Length; i++)
                pylon.Add(new SceneObject("Balloon", new Vector3((i - 1) * .4f, 3.6f, 0), new(i % 2 * 10, 0, (1 - i) * 24 + side * 6), 1.7f)
                {
                    SprintMeshes.Balloon.Airy(colours[i]), new PartyBalloon { Colour = colours[i], Near = BurstBefore },
                });
            line.Add(pylon);
        }
    }

    /// <summary>
    /// Pave sets its pieces at whole multiples of their length; here the piece lies half a length
    /// back from the ground's own origin.
    /// </summary>
    private static SceneObject Ground() => new("Ground")
    {
        new SceneObject("Track", position: new(0, 0, -SprintMeshes.PieceLength / 2)) { SprintMeshes.Track.Airy() },
    };

    /// <summary>
    /// Each call makes its own block, label and transforms; walls share only the static tables,
    /// such as Monsters and Colours. The collider spans the whole track, so that no lane leads past
    /// it. The crown hangs inactive under the text, but Crowning moves it onto the monster's
    /// renderer once there is one, and from then on it follows the monster.
    /// </summary>
    private static SceneObject Wall()
    {
        var look = SprintMeshes.Wall.Drawn();
        var number = new Label("", Theme.Floating(125, Theme.Way));
        Transform monster = new(), text = new();
        // The label is also the one shown by the "Power" panel below, so what the block writes
        // into healthText appears on the bricks.
        var block = new Block { healthText = number, _blockType = BlockType.FinalRunEnemy, immuneToProjectiles = true };
        var shoot = new ShootIntoDistance { _viewportTargets = OverStands, _distance = 40, _endScale = .9f };      // one still sees a face there
        var sitting = new FinalBlockMonster
        {
            _block = block, _shootEffect = shoot, _monsterRoot = monster, _textRoot = text, _monsters = Monsters, _clips = [Bob, Sway, Stamp],
            _distanceScaleMultiplier = .04f,
        };
        // The block holds no reference to its monster; this subscription is what lets the monster
        // react when the wall is destroyed.
        block.onDestruct += sitting.Die;
        return new("Wall", layer: SprintLayers.Obstacles)
        {
            block, sitting, look, new WallFeel { Block = block, Look = look, Monster = monster, Colours = Colours, Aside = MonsterAside },
            new BoxCollider { Size = new(SprintMeshes.TrackWidth, SprintMeshes.WallHeight, 1.2f), Centre = new(0, SprintMeshes.WallHeight / 2, 0) },
            new SceneObject("Monster", monster) { shoot },
            new SceneObject("Text", text)
            {
                WorldPanel.WithText("Power", number, BelowHead, facesCamera: false),
                new SceneObject("Banner", active: false) { Hats.Crown.Drawn(), new Crowning { Monster = monster } },
            },
        };
    }

    private static Template Cyclops(Rgba fur) => Monster(MonsterMeshes.Cyclops, MonsterMeshes.BeatenCyclops, fur);

    private static Template Gobbler(Rgba fur) => Monster(MonsterMeshes.Gobbler, MonsterMeshes.BeatenGobbler, fur);

    /// <summary>
    /// Clips move only "Body", the child, which leaves the root's rotation to Hurled. Hurled does
    /// nothing until the root's parent has no parent itself, that is, until the monster has been
    /// cut loose from its wall.
    /// </summary>
    private static Template Monster(MeshRecipe mesh, MeshRecipe beaten, Rgba fur) => new(() =>
    {
        // Made inside the template's function, so each monster has a renderer of its own. Hurled
        // swaps the mesh on this very instance; a shared one would make other monsters look beaten
        // too.
        var look = mesh.Drawn(fur);
        return new("Monster", Vector3.Zero, default, MonsterSize)
        {
            new ClipPlayer(), new SceneObject("Body") { look }, new Hurled { Look = look, Beaten = beaten },
        };
    });

    /// <summary>Where the last wall's ground ends: the winner's place, and below it the way home.</summary>
    private static SceneObject End(Transform end)
    {
        // The cup is used twice: it stands 3.3 past the winner, and Reception refers to it.
        // Reception hangs under the inactive confetti, so it stays idle until that object, which
        // LevelEndTrigger holds as its effects, is activated.
        var cup = new SceneObject("Cup", new Vector3(0, 0, BehindGoal)) { SprintMeshes.Cup.Drawn() };
        var confetti = new SceneObject("Confetti", active: false)
        {
            new SceneObject("Left", new Vector3(-2.8f, .5f, BehindTeam), new(0, 0, -10)) { new Particles { Style = SprintEffects.Confetti, Burst = 90 } },
            new SceneObject("Right", new Vector3(2.8f, .5f, BehindTeam), new(0, 0, 10)) { new Particles { Style = SprintEffects.Confetti, Burst = 90 } },
            new SceneObject("Friends") { new Reception { Cup = cup } },
        };
        // All of this hangs from the transform that FinalRun also holds, so moving that one
        // carries winner, portal, goal line, pylons and track along.
        var place = new SceneObject("End", end)
        {
            new SceneObject("Winner", position: new(0, 0, EndAfter))
            {
                // The trigger is .5 deep around 7, so it ends at 7.25, just before the painted
                // line at 7.35.
                new LevelEndTrigger { _effects = confetti }, confetti, cup,
                new BoxCollider { Size = new(12, 6, .5f), Centre = new(0, 3, 0), IsTrigger = true, Meets = SprintLayers.Runners }, Portal(),
            },
        };
        place.Add(new SceneObject("Goal", position: new(0, 0, EndAfter + LineBeyond)) { SprintMeshes.FinishLine.Airy() });
        var pylons = new SceneObject("Pylons", position: new(0, 0, EndAfter + PylonsBeyond));
        AddPylons(pylons);
        place.Add(pylons);
        Course.Pave(place, 0, PiecesBehind);
        return place;
    }

    private static SceneObject Portal()
    {
        // EndPortal gets this same animator and camera, and both lie under an object that starts
        // inactive. The camera stands 6.2 up and 5.4 beyond the portal, turned by 180 degrees, so
        // it looks back and down at whoever arrives.
        var moves = new Animator(Gate);
        var camera = new VirtualCamera { FieldOfView = 36, BlendSeconds = .7f };
        return new("Portal", Vector3.Zero, active: false)
        {
            moves, new EndPortal { _animator = moves, _virtualCamera = camera },
            new SceneObject("Ring", new Vector3(0, .05f, 0), scale: 0) { Play.Ring.Airy(Palette.VioletLight) },
            new SceneObject("Light", scale: 0)
            {
                new MeshRenderer { Mesh = Play.Cylinder, Pass = DrawPass.Soft, Colour = Palette.VioletLight, Opacity = .5f },
            },
            new SceneObject("Camera", new Vector3(0, 6.2f, 5.4f), new(46, 180, 0)) { camera },
        };
    }
}
