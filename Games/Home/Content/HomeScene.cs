namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Home.WaypointFlow;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// The scene of the home: garden and rooms by the ground plan, the wild meadow around, the player, and the engines of all features.
/// </summary>
internal static class HomeScene
{
    /// <summary>Where the camera looks, in degrees clockwise from +z.</summary>
    public const float Heading = 15;

    /// <summary>The lens, and how the camera follows the player, who stands a little below the middle of the picture.</summary>
    public const float FieldOfView = 29, Tilt = 36, Distance = 18, LookAbove = 2.1f;

    /// <summary>Whoever rests is seen from nearer, with the toy and the pet at his side, and more of what is around him than of the floor.</summary>
    private const float Near = 17, AboveResting = .75f;

    private const float Bend = -12;

    public static IEnumerable<SceneObject> Build()
    {
        var player = PlayerCharacterParts.Character(Heading, Tilt, Distance, LookAbove, near: Near);
        var character = player.GetInChildren<PlayerCharacterVisuals>(includeInactive: true)!.Object;
        var walk = player.Require<PlayerCharacterEngine>();
        walk._characterFocusCamera.FollowOffset += new Vector3(0, AboveResting, 0);
        character.Add(new WalkAgent { Priority = 0, Radius = .45f });       // never sent anywhere: pets give way to it
        player.GetInChildren<GlancesBack>(includeInactive: true)!.IsActor = true;
        character.Add(new PlaysBall { Walk = walk });
        player.Add(new RoomInPicture { Cameras = [walk._followCharacterCamera, walk._characterFocusCamera], Character = character.Transform });
        var output = new OutputCamera { FieldOfView = FieldOfView };
        var brain = new CameraBrain { Output = output };
        var builderView = BuilderView.Build(out var builder);
        var grid = Grid(character, out var items, out var closeUp);
        var bend = new SceneObject("Bend Point") { new BendPoint { Character = character.Transform, Builder = builder, CloseUp = closeUp } };
        var follower = new MatchPosition { other = bend.Transform };

        yield return new SceneObject("Camera") { output, brain, new CameraEngine { _virtualCameraBrain = brain } };
        yield return new SceneObject("Air")
        {
            new Mood
            {
                SunHeading = Heading, SunAside = 44, SunHeight = 52, SkyTop = 0x4DB8F5, SkyHorizon = 0xCDF0FB, SkyBottom = 0xE4F6F5, Horizon = .86f,
                FogFrom = 33, FogTo = 75, FogMost = .8f,
            },
            new CurveOffset { m_curveValues = new(Bend, Bend) }, follower,
        };
        yield return Ambience.Of(SoundBook.Meadow);
        yield return new SceneObject("Ground", layer: Layers.Ground, tag: "Ground")
        {
            new BoxCollider { Size = new(160, 1, 160), Centre = new(0, -.5f, 0) },
        };
        foreach (var plot in GroundPlan.All) yield return SectionParts.Build(plot);
        yield return new SceneObject("One Guide") { new OneGuide { Character = character } };
        yield return new SceneObject("Surroundings") { Wilderness.Around(), FrontFence.Along(GroundPlan.All[0]) };
        yield return grid;
        yield return LawnThings.Build(items);
        yield return PetParts.Build(items);
        yield return BirdParts.Build();
        yield return HomeFlights.Build(output.Transform, follower);
        yield return builderView;
        yield return bend;
        yield return Waypoints();
        yield return player;
    }

    /// <summary>
    /// In the first three sections for sale, each with its arrow over the coin: on the land, then in the ring.
    /// </summary>
    private static SceneObject Waypoints()
    {
        SceneObject first = At("garden"), second = At("yard"), third = At("house");
        return new SceneObject("Waypoints")
        {
            new WaypointEngine
            {
                _firstPurchaseWaypoint = first.Require<WaypointGuideTarget>(), _secondPurchaseWaypoint = second.Require<WaypointGuideTarget>(),
                _thirdPurchaseWaypoint = third.Require<WaypointGuideTarget>(),
            },
            first, second, third,
        };

        static SceneObject At(string section)
        {
            var plot = Array.Find(GroundPlan.All, plot => plot.Id == section)!;
            var way = PlayerCharacterParts.Waypoint($"To the {section}", plot.Middle, new(0, -1.1f, 4.3f - plot.Size.Y / 2));
            way.Require<WaypointGuideTarget>()._marker.Object.Add(new ClearOfKeys { Radius = .7f, IsForWalkers = true });
            way.Add(new WayToPay { Plot = plot, Marker = way.Require<WaypointGuideTarget>()._marker });
            return way;
        }
    }

    private static SceneObject Grid(SceneObject character, out SceneObject items, out VirtualCamera closeUp)
    {
        items = new("Items");
        SceneObject walls = new("Walls", layer: Layers.IgnorePicks), marks = new("Marks");
        closeUp = new VirtualCamera { LookAtOffset = PastThePlayer.Middle, FieldOfView = FieldOfView };
        var goal = new SceneObject("Coins' Goal");
        var coins = new Particles { Style = Coins, Attractor = goal.Transform };
        // behind him as we see him, for he looks at us while he pays, and so high that the coins clear the furniture beside him
        var behind = Vector3.Transform(new(0, 1.1f, .5f), Angles3.ToRotation(0, Heading, 0));
        var cells = new GridCells { CellSize = new(Plot.Cell, 2.5f, Plot.Cell) };
        return new SceneObject("Grid")
        {
            cells,
            new GridEngine
            {
                _grid = cells, _itemsContainer = items.Transform, _gridColliderContainer = walls.Transform,
                _placementIndicatorContainer = marks.Transform, _gridItemHolderTemplate = GridParts.Holder, _gridColliderTemplate = GridParts.Wall,
                _positivePlacementIndicatorTemplate = GridParts.FreeCell, _negativePlacementIndicatorTemplate = GridParts.BlockedCell,
                _closeupCamera = closeUp, _depositPointTemplate = DepositPointParts.Point, _sharedResourceParticles = coins,
                _sharedResourceParticlesAttractor = goal.Transform,
                // whoever only stops to look around loses little in the first five seconds; dear land takes seven all the same
                _spendAmountOverTimeCurve = Curve.Lines((0, 1), (12, 2), (40, 3), (70, 60)),
                _spendIntervalOverTimeCurve = Curve.Lines((0, .9f), (1, .12f), (30, .08f), (40, .06f)),
            },
            items, walls, marks, goal,
            new SceneObject("Purse") { new MatchPosition { other = character.Transform, offset = behind }, coins },
            new SceneObject("Close-up Camera") { closeUp, new PastThePlayer { Camera = closeUp, Character = character.Transform } },
        };
    }

    private static readonly ParticleStyle Coins = new()
    {
        Mesh = Treasure.Coin, Size = .9f, SizeSpread = .1f, Speed = 4.2f, SpeedSpread = .25f, Spread = 35, Gravity = 9, Spin = 420,
        FreeFlight = .28f, Homing = .32f,
    };
}
