/*
 * Assembles a raft scene in two layers: the outer object turns everything to BoardScene.Heading
 * and carries BeforeIsland with the given view, and the inner one carries Afloating. Deck, hut and
 * carpenters all hang under the inner object, so its movement takes them along together.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A raft before the island on which carpenters are never done: this is how logs become huts.</summary>
internal static class Yard
{
    /// <summary>
    /// Height at which hut and carpenters stand, above deck pieces whose own origin is y = 0.
    /// </summary>
    private const float Deck = .3f;

    public static SceneObject Build(Overview view)
    {
        var floating = new SceneObject("Afloat") { new Afloating() };
        for (int x = -1; x <= 1; x++) floating.Add(new SceneObject("Deck", new Vector3(x, 0, 0)) { Harbour.RaftDeck.Drawn() });
        floating.Add(new SceneObject("Hut", new Vector3(.12f, Deck, .1f), scale: .95f) { Woodwork.Hut.Drawn(Palette.Orange) });
        floating.Add(Carpenter.Build(Outfit.Guest(3) with { Hat = Hats.Straw }, new(-.85f, Deck, 0)));
        floating.Add(Carpenter.Build(Outfit.Guest(9) with { Hat = Hats.Beanie, HatColour = Palette.Red }, new(.95f, Deck, 0)));
        return new("Yard", angles: new(0, BoardScene.Heading, 0)) { new BeforeIsland { View = view }, floating };
    }
}
