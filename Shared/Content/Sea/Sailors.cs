namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>How people at sea look and move.</summary>
public static class Sailors
{
    public const float Size = .86f;

    /// <summary>
    /// "Captain" is on for who stands while the others sit, "Loading" and "Paddling" for whoever is to do so also while his raft lies still. "Wave",
    /// "Cheer" and "Cover" are for those aboard; "Reset" ends them.
    /// </summary>
    public static readonly StateTable Moves = new StateTable()
        .Add("Afloat", FigureClips.CallForHelp).Add("Sitting", FigureClips.Sit).Add("Rowing", FigureClips.Row)
        .Add("Standing", FigureClips.Idle).Add("Steering", FigureClips.Steer).Add("Flying", FigureClips.Fall).Add("Loading", FigureClips.Carry)
        .Go("Sitting", "Standing", When.On("Captain"))
        .Go("Sitting", "Loading", When.On("Loading")).Go("Rowing", "Loading", When.On("Loading")).Go("Loading", "Sitting", When.Off("Loading"))
        .Go("Sitting", "Rowing", When.On("harvesting")).Go("Sitting", "Rowing", When.On("Paddling"))
        .Go("Rowing", "Sitting", When.Off("harvesting"), When.Off("Paddling"))
        .Go("Standing", "Steering", When.On("harvesting")).Go("Steering", "Standing", When.Off("harvesting"))
        .GoFromAny("Flying", When.On("Dead")).GoFromAny("Afloat", When.Trigger("Swim")).GoFromAny("Sitting", When.Trigger("Reset"))
        .GoFromAny("Sitting", When.Trigger("Slide"))
        .AddTriggered("Wave", FigureClips.WaveHand, next: "Sitting").AddTriggered("Cheer", FigureClips.Cheer)
        .AddTriggered("Cover", FigureClips.TakeCover);

    /// <summary>Who wears no hat has hair that is known from above, and that nobody takes for the player's cap or for a cannon ball.</summary>
    private static readonly (MeshRecipe Hair, MeshRecipe? Hat, Rgba Colour)[] Heads =
    [
        (Hairs.Short, Hats.Beanie, Palette.Wood), (Hairs.Bunches, null, 0xFF8F33), (Hairs.Short, Hats.Frog, Palette.Wood),
        (Hairs.Bunches, Hats.Straw, 0xA9683C), (Hairs.Curls, null, Palette.WoodDark), (Hairs.Short, Hats.Propeller, Palette.WoodDark),
        (Hairs.Bun, null, 0xB4553A), (Hairs.Bob, null, 0x8E3F5E), (Hairs.Tuft, null, 0xDCDDEA),
    ];

    /// <summary>So many who come one after another can be told apart by their heads.</summary>
    public static int Styles => Heads.Length;

    /// <summary>Somebody who is still to be dressed.</summary>
    public static SceneObject Figure(out SceneObject paddle)
    {
        var figure = Art.Figure.Create(Outfit.Guest(0) with { Hair = Hairs.Short, Hat = Hats.Beanie });
        figure.Transform.LocalScale = new(Size);
        paddle = new SceneObject("Paddle", new Vector3(.22f, .36f, .30f), scale: 0) { Rafting.Paddle.Drawn() };
        paddle.Require<MeshRenderer>().Coated = Tints.First;
        figure.FindDeep("Hips")!.Add(paddle);
        foreach (var part in figure.GetAllInChildren<MeshRenderer>(includeInactive: true))
            part.CastsShadow = part.Object.Name is "Hips" or "Face" or "Hat";       // the rest is too small for one
        return figure;
    }

    /// <summary>The same number always gives the same one.</summary>
    public static Outfit Crew(int number)
    {
        var (hair, hat, colour) = Heads[number % Heads.Length];
        return Outfit.Guest(number) with { Skin = Palette.Skins[number % Palette.Skins.Length], Hair = hair, Hat = hat, HairColour = colour };
    }

    /// <param name="isCoated">Whether he wears the colour of his crew, rather than his own.</param>
    public static void Dress(SceneObject figure, Outfit outfit, bool isCoated)
    {
        Paint("Hips", outfit.Clothes, outfit.Shirt, outfit.Trousers, Tints.First);
        foreach (string arm in (ReadOnlySpan<string>)["Arm.L", "Arm.R"]) Paint(arm, FigureParts.Arm, outfit.Shirt, outfit.Skin, Tints.First);
        foreach (string leg in (ReadOnlySpan<string>)["Leg.L", "Leg.R"]) Paint(leg, FigureParts.Leg, outfit.Shoes, outfit.Trousers, Tints.None);
        Paint("Face", FigureParts.Head, outfit.Skin, Rgba.White, Tints.None);
        Paint("Hair", outfit.Hair, outfit.HairColour, Rgba.White, Tints.None);
        Paint("Hat", outfit.Hat, outfit.HatColour ?? outfit.Hat?.Tint ?? Rgba.White, Rgba.White, Tints.First);

        void Paint(string part, MeshRecipe? look, Rgba first, Rgba second, Tints coated)
        {
            var renderer = figure.FindDeep(part)!.Require<MeshRenderer>();
            renderer.Mesh = look?.Mesh;
            (renderer.Colour, renderer.SecondColour, renderer.Coated) = (first, second, isCoated ? coated : Tints.None);
        }
    }
}
