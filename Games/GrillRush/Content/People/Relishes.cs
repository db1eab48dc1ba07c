namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Somebody who loves what he eats: his cheeks are full, and now and then a heart rises over him.</summary>
internal sealed class Relishes : Component
{
    private const float PerSecond = 9, Chews = .035f, ChewSpeed = 15, HeartEvery = 2.8f;

    /// <summary>So small the cheeks are inside his head.</summary>
    private const float Empty = .6f;

    private static readonly MeshRecipe BothCheeks = new("Full Cheeks", 400, static () =>
    {
        var cheeks = new Shape();
        foreach (int side in FigureParts.Sides) cheeks.Add(Kit.Ball(.115f, 2).At(HeadForm.Face(side * .225f, -.1f) * .86f));
        return cheeks.TintA().Gloss(.12f);
    });

    private readonly SceneObject cheeks = new("Cheeks", scale: Empty, active: false);
    private float full = Empty, sinceHeart;

    public required SceneObject Figure { get; init; }

    public required Rgba Skin { get; init; }

    /// <summary>Active while he eats.</summary>
    public required SceneObject Crumbs { get; init; }

    public required Particles Hearts { get; init; }

    /// <summary>What else may rise there: never two at a time.</summary>
    public required Particles[] Others { get; init; }

    protected override void OnCreated()
    {
        cheeks.Add(BothCheeks.Drawn(Rgba.Lerp(Skin, Palette.Pink, .22f)));
        Figure.FindDeep("Face")!.Add(cheeks);
    }

    protected override void OnUpdate()
    {
        bool isEating = Crumbs.IsActive;
        full = full.Nearing(isEating ? 1 + Chews * MathF.Sin(Clock.Time * ChewSpeed) : Empty, PerSecond);
        cheeks.SetActive(full > Empty + Chews);
        cheeks.Transform.LocalScale = new(full);
        sinceHeart = isEating ? sinceHeart + Clock.Delta : 0;
        if (sinceHeart < HeartEvery) return;
        sinceHeart = 0;
        if (!IsTaken()) Hearts.Emit(1);
    }

    private bool IsTaken()
    {
        foreach (var feeling in Others)
            if (feeling.Count > 0) return true;
        return false;
    }
}
