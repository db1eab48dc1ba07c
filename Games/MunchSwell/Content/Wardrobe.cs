/*
 * Builds the skins once, as static fields, through a helper that joins id, name, prices, number of
 * videos and two ways of making the creature. For the UI the creature merely gets an animator and
 * a larger scale; the other visual is wrapped by Eater in a chain of scene objects, so that size,
 * turn and place can change apart from each other. Both use the same look, so a change to it shows
 * in both.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>The skins of the eater, in the order in which the player sees them.</summary>
internal static class Wardrobe
{
    /// <summary>
    /// Has to stand above the skins: static fields are initialised in the order of the text, and
    /// the skins read this array. Bubbles and Peep replace its first entry, so the first figures of
    /// Bubbles run 400, 150, 300, 600, 1000.
    /// </summary>
    private static readonly Cost[] Levels = [new(0, 0), new(150, 0), new(300, 0), new(600, 0), new(1000, 0)];

    public static readonly MunchSwellSkinConfig
        First = Skin("muncher", "Muncher", new(0x8A5CF5, 0xDCC8FF), Levels),
        Sharky = Skin("sharky", "Sharky", new(0x3F9BEA, 0xE2F5FF, CreatureBuild.Wide, CreatureCrest.Fin), Levels, videos: 1),
        Bubbles = Skin("bubbles", "Bubbles", new(0x35C9A2, 0xE9FFF3, CreatureBuild.Wide, CreatureCrest.Feelers, 3), [new(400, 0), .. Levels[1..]]),
        Blaze = Skin("blaze", "Blaze", new(0xF2503F, 0xFFE27A, CreatureBuild.Tall, CreatureCrest.Spikes), Levels, videos: 3),
        Peep = Skin("peep", "Peep", new(0xFF8BB8, 0xFFF2F8, CreatureBuild.Tall, CreatureCrest.Tuft, 1), [new(900, 15), .. Levels[1..]]);

    public static MunchSwellSkinConfig[] All => [First, Sharky, Bubbles, Blaze, Peep];

    private static MunchSwellSkinConfig Skin(string id, string name, CreatureLook look, Cost[] costs, int videos = 0) => new()
    {
        _id = id, _displayName = name, _skinCosts = costs, _adUnlockCount = videos, _characterVisuals = new(() => Eater(look)),
        _uiCharacterVisuals = new(() =>
        {
            var model = Creature.Create(look, name);
            model.Transform.LocalScale = new(1.12f);
            model.Add(CreatureClips.Animator());
            return model;
        }),
    };

    private static SceneObject Eater(CreatureLook look)
    {
        var creature = Creature.Create(look);
        var moves = CreatureClips.Animator();
        creature.Add(moves);
        creature.Add(new ContactShade { Radius = .62f });
        var mouth = creature.FindDeep("Eat Point")!;
        // The chain runs from the outside in: Character, Place, Heading, Turn, Gaze, Size,
        // creature. As the visual scales Size, which lies innermost, growing leaves the heading
        // and the place as they are.
        var bulge = new SceneObject("Size") { creature };
        var gaze = new SceneObject("Gaze") { new GlancingBack { Moves = moves }, bulge };
        SceneObject heading = new("Heading") { new SceneObject("Turn") { new SoftTurn { _seconds = .2f }, gaze } }, place = new("Place") { heading };
        return new SceneObject("Character")
        {
            new MunchSwellCharacterVisual
            {
                _scaledTransform = bulge.Transform, _rotatedTransform = heading.Transform, _movedTransform = place.Transform, _animator = moves,
                EatPoint = mouth.Transform, HatParent = creature.FindDeep("Hat Slot")!.Transform,
            },
            place,
        };
    }
}
