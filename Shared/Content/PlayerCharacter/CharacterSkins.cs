namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The figures that the player, racers and visitors may look like.</summary>
public static class CharacterSkins
{
    private const int Guests = 5;

    /// <summary>The first two can be chosen by the player; the others are everybody else.</summary>
    public static CharacterPallette All() => new()
    {
        Characters =
        [
            Skin(PlayerSkin.Default, PlayerSkin.All[PlayerSkin.Default]),
            Skin(PlayerSkin.Girl, PlayerSkin.All[PlayerSkin.Girl]),
            .. Enumerable.Range(1, Guests).Select(static number => Skin($"Character Guest {number}", Outfit.Guest(number))),
        ],
        Props = [.. Hats.Select(static hat => new CharacterPallette.Prop(Prop(hat), "Hat"))],
        PropsPlain = [.. Hats.Select(Prop)],
        RightHandItems = [new Template(static () => new SceneObject("Flag", scale: 0.45f) { Play.Flag.Drawn() })],
    };

    /// <summary>Nothing happens for a name that no hat has.</summary>
    public static void HangHat(string name, SceneObject head)
    {
        if (Array.Find(Hats, hat => hat.Name == name) is { } hat) Prop(hat).Create(head);
    }

    private static MeshRecipe[] Hats =>
        [Art.Hats.Straw, Art.Hats.Propeller, Art.Hats.Wizard, Art.Hats.Viking, Art.Hats.Frog, Art.Hats.Pirate, Art.Hats.Bunny];

    private static CharacterPallette.Character Skin(string name, Outfit outfit) =>
        new(new Template(() => Figure.Create(outfit, name).Animated()), "Person");

    private static Template Prop(MeshRecipe hat) => new(() => new SceneObject(hat.Name) { hat.Drawn() });
}
