/*
 * Registers a scene that lays out all things in a grid before a camera, with a collider for a
 * floor and a creature on a ragdoll. Build is an iterator, so the objects come into being one by
 * one while the caller goes through them.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>For those who build levels: everything loose side by side, whose size the pointer asks for, and an eater who can go limp.</summary>
public sealed class Workshop : Content
{
    public const string Scene = "MunchSwell/Workshop";

    private const int Columns = 12;
    private const float Cell = 2.6f;

    public override void Register() => Assets.RegisterScene(Scene, Build);

    private static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Camera", new Vector3(0, 24, -26), new(44, 0, 0)) { new OutputCamera { FieldOfView = 40 } };
        yield return new SceneObject("Floor", new Vector3(0, -.5f, 0)) { new BoxCollider { Size = new(80, 1, 80) } };
        yield return new SceneObject("Sizes") { new SizePrinter { _levelConfig = static () => Courses.Config().GetLevelConfig(1) } };
        // Rows of twelve run along x and follow each other along z, by whole division. Thing 0
        // stands at x (0 - 6) * 2.6 = -15.6 and z 0, thing 13 at x -13 and z 2.6.
        yield return new SceneObject("Shelf")
        {
            Things.All.Select(static (thing, i) => thing.Create(new((i % Columns - Columns / 2f) * Cell, 0, i / Columns * Cell)))
        };

        var limp = Creature.Create(new(0x8A5CF5, 0xDCC8FF), "Limp");
        limp.Transform.LocalPosition = new(0, 3, -5);
        var moves = CreatureClips.Animator();
        // Made before the parts because the ragdoll refers to it, and hung under the creature
        // afterwards.
        SceneObject leash = new("Leash", new Vector3(0, -.1f, 0)) { Play.Ring.Drawn(Palette.Yellow) };
        foreach (Component part in (Component[])[moves, new Body(), new SphereCollider { Centre = new(0, .5f, 0) },
            new MunchSwellRagdoll { _animator = moves, _leash = leash }]) limp.Add(part);
        limp.Add(leash);
        yield return limp;
    }
}
