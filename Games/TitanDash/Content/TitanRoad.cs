namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using static TitanDashStatic;

/// <summary>What every level begins and ends with: the bed of the dreamer, and the ring of the titan with the rainbow behind it.</summary>
internal static class TitanRoad
{
    /// <summary>Where both fighters stand on the ring, and from where they are seen.</summary>
    private const float RingEdge = 5, FightPitch = 11;

    /// <summary>Of the blows, and of the kick that ends them.</summary>
    public const float FightHeading = -93, KickHeading = -62;

    private const int Approach = 4, Fans = 4, FansAlong = 20, RainbowSteps = 100;
    private const float Far = 400, FirstFan = 3.8f, RainbowFrom = 6.6f, StepDepth = 2, Paleness = .34f;

    /// <summary>Without stretches: for levels that are drawn, whose pieces come between start and end.</summary>
    public static Template<TitanDashLevelVisuals> Through(Dream dream, params Stretch[] stretches) => new(() =>
    {
        SceneObject start = Start(), end = End();
        var level = new SceneObject("Level") { Visuals(start, end, dream), new Dreaming { Dream = dream }, start, end };
        for (int i = 0; i < stretches.Length; i++) level.Add(stretches[i].Build($"Stretch {i + 1}"));
        return level;
    });

    /// <summary>Sees the flying titan, and beside him the way that he has before him.</summary>
    public static VirtualCamera BehindTitan(float blendSeconds) => new()
    {
        FollowOffset = new(1.8f, 5.2f, -13.2f), LookAtOffset = new(-1.4f, 4, 0), FieldOfView = 42, Damping = .25f, BlendSeconds = blendSeconds,
        FarClip = Far,
    };

    private static TitanDashLevelVisuals Visuals(SceneObject start, SceneObject end, Dream dream)
    {
        var group = new TargetGroup { Margin = .13f, Lift = .3f };
        var fight = new VirtualCamera { Frames = group, FieldOfView = 34, BlendSeconds = .7f, Damping = .12f, FarClip = Far };
        var kick = new VirtualCamera { Frames = group, FieldOfView = 26, BlendSeconds = .5f, Damping = .04f, FarClip = Far };
        var follow = BehindTitan(0);        // on the way over he would be a dot in the sky
        SceneObject boss = new("Boss", Vector3.Zero, new(0, 180, 0)), first = new("First Piece", position: new(0, 0, RainbowFrom)),
            road = ScoreRoad();
        WallVisual soft = TitanItems.ScoreWall(Palette.Pink), hard = TitanItems.ScoreWall(Palette.Violet);
        var worth = new Label("", Theme.Floating(130, Theme.Video));
        var plate = WorldPanel.WithText("Worth", worth, new(0, 1.4f, -.4f), facesCamera: false);
        hard.Object.Add(plate);
        hard.Burst += _ => plate.SetActive(false);
        end.Add(new SceneObject("Cameras")
        {
            new SceneObject("Fight", Vector3.Zero, angles: new(FightPitch, FightHeading, 0)) { fight, group, new GiantsRoom { Fighters = group } },
            new SceneObject("Kick", Vector3.Zero, angles: new(FightPitch, KickHeading, 0)) { kick },
            new SceneObject("Flight") { follow },
        });
        end.Add(new SceneObject("Backdrop") { new FightSky { Fight = fight, Kick = kick }, FightSky.Above() });
        foreach (var part in (SceneObject[])[boss, first, road, soft.Object, hard.Object]) end.Add(part);
        var level = new TitanDashLevelVisuals
        {
            _startSection = start.Require<TitanDashLevelSectionVisuals>(), _endSection = end.Require<TitanDashLevelSectionVisuals>(),
            _fightCamera = fight, _kickCamera = kick, _kickFlyFollowCamera = follow, _fightCameraTargetGroup = group,
            _bossParent = boss.Transform, _bossTemplate = new(() => TitanFighters.Titan(dream.Titan)),
            _multiplierRoad = road, _scoreRoadWalls = [soft, hard], _hardWallLevelText = worth, _distancePieceTemplate = new(Piece),
            _scoreRoadStart = first.Transform, _scoreRoadBlockDepth = StepDepth, _confettiTemplate = TitanEffects.Triumph,
        };
        end.Add(new SceneObject("Dazed") { new Dazed { Level = level, Outfit = dream.Titan } });
        return level;
    }

    private static SceneObject Start()
    {
        var start = new Stretch(Color.NoColor, Color.NoColor) { Before = 2 }.Rest(2).Build("Start");
        start.Add(new SceneObject("Bedside") { TitanSky.Dreamer(new(0, -.1f, -2.5f * DEFAULT_Z_DISTANCE - 1.6f)) });
        for (int i = 0; i < Fans; i++)      // in yellow, which nobody collects
        {
            var fan = Fan(new(.3f - Roadway.Edge, .22f, FirstFan + i * 1.1f), 156, i * 4 + 3);
            fan.Add(new LeftBehind { After = .4f - FirstFan });      // the edge of the picture would cut him
            start.Add(fan);
        }

        return start;
    }

    /// <summary>Its own place is that of the fight; the road leads up to the ring around it.</summary>
    private static SceneObject End()
    {
        const float ahead = -RingEdge - (Approach - .5f) * DEFAULT_Z_DISTANCE + .2f;
        var end = new Stretch(Color.NoColor, Color.NoColor).Rest(Approach).Build("End");
        foreach (var piece in end.Children) piece.Transform.LocalPosition += new Vector3(0, 0, ahead);
        end.Add(new SceneObject("Finish", position: new(0, 0, -RingEdge - 2))
        {
            new LevelEndTrigger(), new BoxCollider { Size = new(8, 4, .4f), IsTrigger = true, Meets = TitanItems.Runners },
        });
        end.Add(new SceneObject("Place", layer: Layers.Ground)
        {
            new BoxCollider { Size = new(RingEdge * 2, 1, RingEdge * 2 + 3), Centre = new(0, -.5f, 1.5f) },
            new SceneObject("All Around") { new SceneObject("Ring") { TitanMeshes.Ring.Drawn() }, Onlookers(), Rainbow() },
        });
        return end;
    }

    private static IEnumerable<SceneObject> Onlookers()
    {
        const int count = 15;
        for (int i = 0; i < count; i++)
        {
            var (x, z) = MathF.SinCos((FightHeading + (i - (count - 1) / 2f) * 10) * MathF.PI / 180);
            float heading = MathF.Atan2(-x, -z) * 180 / MathF.PI;
            var fan = Fan(new Vector3(x, 0, z) * 4.2f, heading, i);
            fan.Add(new Congratulating { Place = i / (count - 1f) });
            yield return fan;
        }
    }

    /// <summary>Somebody small who hops for joy.</summary>
    public static SceneObject Fan(Vector3 place, float heading, int number) => new("Onlooker", place, new(0, heading, 0), .78f)
    {
        new SceneObject("Look")
        {
            TitanMeshes.Dreamling.Drawn(Teams.Of((Color)(number % 4 + 1)), Palette.Skins[number * 5 % 3]), new Hopping { Phase = number * .61f },
        },
        new ContactShade { Radius = .38f },
    };

    /// <summary>Leads on into the sky, pale until the titan flies over it.</summary>
    private static IEnumerable<SceneObject> Rainbow()
    {
        for (int i = 0; i < RainbowSteps; i++)
            yield return new SceneObject("Arch", position: new(0, -.14f, RainbowFrom + i * StepDepth))
            {
                TitanMeshes.RainbowStep.Drawn(Rgba.FromHsv(i / 50f, Paleness, 1)),
            };
        for (int i = 0; i < FansAlong; i++)     // each on a cloud of his own: whoever flies past is cheered
        {
            int side = i % 2 * 2 - 1;
            var place = new Vector3(side * (TitanMeshes.RainbowWide / 2 + 1), -.1f, RainbowFrom + 5 + i * 3.4f);
            yield return Fan(place, 180 + side * 38, i);
            yield return new SceneObject("Cloud", place - new Vector3(0, .62f, 0), scale: .8f)
            {
                new MeshRenderer { Mesh = DreamMeshes.Puff, Pass = DrawPass.Airy, Colour = Rgba.White },
            };
        }
    }

    /// <summary>Carries the titan; the numbers come onto it.</summary>
    private static SceneObject ScoreRoad() => new("Score Road", active: false)
    {
        new SceneObject("Ground", new Vector3(0, -.5f, RainbowFrom + RainbowSteps * StepDepth / 2), layer: Layers.Ground)
        {
            new BoxCollider { Size = new(TitanMeshes.RainbowWide, 1, RainbowSteps * StepDepth + 4) },
        },
    };

    /// <summary>One step of the rainbow: at first only its number is seen.</summary>
    private static SceneObject Piece()
    {
        var look = TitanMeshes.RainbowStep.Drawn();
        var number = new Label("", TextStyle.Plain(96, Rgba.White));
        var model = new SceneObject("Model") { new SceneObject("Look") { look } };
        return new SceneObject("Piece")
        {
            new DistanceMeasurementPiece { _model = model.Transform, _renderer = look, _distanceText = number },
            new BoxCollider
            {
                Size = new(TitanMeshes.RainbowWide, 12, StepDepth * .5f), Centre = new(0, 5, 0), IsTrigger = true, Meets = TitanItems.Runners,
            },
            model, WorldPanel.WithText("Number", number, new(0, .03f, 0), new(90, 0, 0), facesCamera: false),
        };
    }
}
