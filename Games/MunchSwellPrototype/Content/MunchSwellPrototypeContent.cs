/*
 * Registers two scenes and an arcade game for each, both laid by LaidWorld and told apart by its
 * storm flag. The scene names tie each game to its scene, so both registrations have to use the
 * same constant. Builders and figures are handed over as methods, not as finished objects.
 */
namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A world laid like a table: somebody who eats his way out from its middle, and a whirlwind that was there yesterday.</summary>
public sealed class MunchSwellPrototypeContent : Content
{
    public const string FEAST = "MunchSwellPrototype/Feast", STORM = "MunchSwellPrototype/Storm";

    public override void Register()
    {
        Assets.RegisterScene(FEAST, static () => LaidWorld.Build(isStorm: false));
        Assets.RegisterScene(STORM, static () => LaidWorld.Build(isStorm: true));
        new ArcadeGame(FEAST, "Big Appetite", new(Glutton)).Register();
        new ArcadeGame(STORM, "Hungry Storm", new(Storm)).Register();
    }

    /// <summary>
    /// Poses the eater between a strawberry and a cottage shrunk to .22, so that a house looks like
    /// a morsel beside him.
    /// </summary>
    private static SceneObject Glutton()
    {
        var creature = Eater.Creature();
        (creature.Transform.LocalAngles, creature.Transform.LocalScale) = (new(0, 168, 0), new(1.1f));
        return new("Big Appetite")
        {
            creature, new SceneObject("Strawberry", new Vector3(-.52f, 0, -.45f), new(0, 20, 0), .9f) { Breakfast.Strawberry.Drawn() },
            new SceneObject("House", new Vector3(.50f, 0, -.40f), new(0, 200, 0), .22f) { Town.PlainCottage.Drawn(Palette.Red) },
        };
    }

    private static SceneObject Storm()
    {
        // The cow is added to the funnel's parent, so it shares the scale of .82.
        var storm = new SceneObject("Hungry Storm", Vector3.Zero, scale: .82f) { Funnel.Build(1.1f) };
        storm.Add(new SceneObject("Cow", new Vector3(.36f, 1.15f, -.5f), new(-20, 130, 24), .62f) { Livestock.Cow.Drawn() });
        return storm;
    }
}
