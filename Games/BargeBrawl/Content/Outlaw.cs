/*
 * Dresses a figure by the raft it sits on, which it looks up anew in each update. OnCreated finds
 * head, hat and hair by name, so the figure must have them by then. OnUpdate acts only on a change
 * and keeps the figure's own look in usual, to give it back later.
 */
namespace Quandrel.BargeBrawl.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Whoever sits on a stranger's raft wears a pirate's hat and frowns, so that nobody takes him for a friend. In the water he is as glad of
/// help as all the others.
/// </summary>
public sealed class Outlaw : Component
{
    private static readonly MeshRecipe Brows = new("Stern Brows", 200, static () =>
    {
        var brows = new Shape();
        foreach (int side in FigureParts.Sides)
            brows.Add(Kit.Box(.16f, .042f, .030f, .014f, 1).TurnZ(side * 22)
                .OnFace(side * .150f, FigureParts.EyeHeight + .068f, .028f).Paint(Palette.Ink));
        return brows;
    });

    private SceneObject brows = null!;
    private MeshRenderer hat = null!, hair = null!;
    private (Mesh? Mesh, Rgba Colour, Rgba Second, Mesh? Hair) usual;

    public required SceneObject Figure { get; init; }

    public bool IsOne { get; private set; }

    protected override void OnCreated()
    {
        Figure.Find("Rig/Hips/Neck/Head")!
            .Add(brows = new SceneObject("Brows", position: new(0, Art.Figure.HeadMiddle, 0), active: false) { Brows.Airy() });
        (hat, hair) = (Figure.FindDeep("Hat")!.Require<MeshRenderer>(), Figure.FindDeep("Hair")!.Require<MeshRenderer>());
    }

    protected override void OnUpdate()
    {
        bool isOne = Object.GetInParents<RaftPiece>() is { Raft.IsPlayerRaft: false }, isDressed = hat.Mesh == Hats.Pirate.Mesh;
        // Looks at the hat as well, so a stranger who is given another one while aboard gets the
        // pirate's back.
        if (isOne == IsOne && isOne == isDressed) return;
        IsOne = isOne;
        brows.SetActive(isOne);
        if (isOne)
        {
            // Must come before the hat and hair are overwritten, or there would be nothing to give
            // back.
            usual = (hat.Mesh, hat.Colour, hat.SecondColour, hair.Mesh);
            (hat.Mesh, hat.Colour, hat.SecondColour) = (Hats.Pirate.Mesh, Hats.Pirate.Tint, Rgba.White);
            if (!Hairs.FitsUnderHat(hair.Mesh)) hair.Mesh = Hairs.Short.Mesh;
        }
        else (hat.Mesh, hat.Colour, hat.SecondColour, hair.Mesh) = usual;
    }
}
