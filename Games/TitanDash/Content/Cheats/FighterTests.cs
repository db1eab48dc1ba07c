/*
 * Registers two scenes by name, each an iterator that builds nothing until its objects are asked
 * for. Fight hands two fighters, three cameras and the launch forces to an AnimationTestManager;
 * Limp hands one figure and its animator to a RagTest. Both take their moves from
 * FighterClips.Runner and end with Hall, which adds the output camera, the air and the ground.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TitanDash.Cheats;

/// <summary>Two scenes for those who work on the fighters: blow by blow, and limp.</summary>
public sealed class FighterTests : Content
{
    private const float Apart = .62f;

    public override void Register()
    {
        Assets.RegisterScene("TitanDash/Fighter Test", Fight);
        Assets.RegisterScene("TitanDash/Rag Test", Limp);
    }

    private static IEnumerable<SceneObject> Fight()
    {
        // They stand at z -.62 and .62, so 1.24 apart, the enemy turned half around towards the
        // player.
        CharacterAnimation player = Fighter("Player", Outfit.Player, -Apart, 0), enemy = Fighter("Enemy", Outfit.Guest(2), Apart, 180);
        VirtualCamera fight = Camera(new(5.2f, 1.9f, -2), new(10, -68, 0)), kick = Camera(new(3, 1.4f, -4), new(6, -34, 0));
        var fly = Camera(new(2.6f, 3.4f, -9), new(14, -8, 0));
        (fly.Follow, fly.FollowOffset) = (enemy.Transform, new(2.6f, 3.4f, -9));
        yield return player.Object;
        yield return enemy.Object;
        yield return new SceneObject("Manager")
        {
            new AnimationTestManager
            {
                _playerCharacter = player, _enemyCharacter = enemy, _figthCamera = fight, _kickCamera = kick, _flyCamera = fly,
                _launchForce = new(0, 14, 60), _launchTorque = new(4, 0, 0), _flyEndForce = new(0, 3.5f, 15), _flyEndTorque = new(9, 0, 0),
                _distanceTextTemplate = new(static () =>
                    WorldPanel.WithText("Sign", new Label("", TextStyle.Plain(60, Rgba.White)), new(0, .02f, 1), new(90, 0, 0), facesCamera: false)),
            },
        };
        yield return new SceneObject("Cameras") { fight.Object, kick.Object, fly.Object };
        foreach (var part in Hall()) yield return part;
    }

    private static IEnumerable<SceneObject> Limp()
    {
        var figure = Figure.Create(Outfit.Player);
        figure.Tag = "Player";
        FigureBones.Add(figure);
        // Kept in a variable because the figure and RagTest must share this one animator; a second
        // call of Runner would make another.
        var moves = FighterClips.Runner();
        figure.Add(moves);
        var camera = Camera(new(3, 3, -8), new(12, -14, 0));
        (camera.Follow, camera.FollowOffset) = (figure.Transform, new(3, 3, -8));
        yield return figure;
        // As a trigger the wall reports a touch without stopping the figure; RagTest sits on the
        // same object as its collider.
        yield return new SceneObject("Wall", new Vector3(0, 1, 30))
        {
            new BoxCollider { Size = new(8, 4, .5f), IsTrigger = true },
            new RagTest
            {
                _rb = figure.Require<Body>(), _ragParent = figure, _animator = moves, _force = new(0, 12, 30), _torque = new(3, 0, 0),
                _constantForce = new(0, 0, 6), _constantTorque = new(.5f, 0, 0),
            },
        };
        yield return new SceneObject("Cameras") { camera.Object };
        foreach (var part in Hall()) yield return part;
    }

    private static CharacterAnimation Fighter(string name, Outfit outfit, float z, float heading)
    {
        var figure = Figure.Create(outfit, name);
        figure.Transform.LocalPosition = new(0, 0, z);
        figure.Transform.LocalAngles = new(0, heading, 0);
        FigureBones.Add(figure);
        figure.Add(FighterClips.Runner());
        // Both bodies are looked up at once, the head's by name, so this has to stay after
        // Figure.Create and FigureBones.Add.
        var fighter = new CharacterAnimation { _rb = figure.Require<Body>(), _rbHead = figure.FindDeep("Head")!.Require<Body>() };
        figure.Add(fighter);
        return fighter;
    }

    private static VirtualCamera Camera(Vector3 place, Vector3 angles)
    {
        var camera = new VirtualCamera { FieldOfView = 36, FarClip = 300 };
        // The object is not returned, but stays within reach as camera.Object, which the callers
        // put under "Cameras".
        _ = new SceneObject("Camera", place, angles: angles) { camera };
        return camera;
    }

    private static IEnumerable<SceneObject> Hall()
    {
        var output = new OutputCamera { FieldOfView = 36, FarClip = 300 };
        yield return new SceneObject("Eyes") { output, new CameraBrain { Output = output } };
        yield return new SceneObject("Air") { new Mood() };
        // Centred at y -.5 and 1 high, the box has its top at y 0; along z it runs from -10 to
        // 210.
        var floor = new SceneObject("Floor", new Vector3(0, -.5f, 100), layer: Layers.Ground) { new BoxCollider { Size = new(20, 1, 220) } };
        // Slabs are placed relative to the floor, so .5 and -100 cancel its own place: slab 0 lies
        // at the world's origin, slab i at i * DEFAULT_Z_DISTANCE. Blue changes between 210 and
        // 232 to tell neighbours apart.
        for (int i = 0; i < 40; i++)
            floor.Add(
                new SceneObject("Slab", position: new(0, .5f, -100 + i * TitanDashStatic.DEFAULT_Z_DISTANCE))
                {
                    Roadway.Slab.Drawn(new Rgba(255, 240, (byte)(i % 2 == 0 ? 210 : 232)), Rgba.White),
                });
        yield return floor;
    }
}
