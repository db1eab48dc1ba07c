namespace Quandrel.PileDelve.Content;

using Quandrel.Art;

/// <summary>Five towers that have something in common. Each chapter brings one thing that was not there before.</summary>
/// <param name="Company">Walks beside the friend.</param>
/// <param name="Passer">Drifts by in the sky.</param>
public sealed record Chapter(RingKind Rings, PetKind? Company = null, MeshRecipe? Passer = null)
{
    public const int Levels = 5;

    private static readonly Chapter[] All =
    [
        new(RingKind.Fruit),
        new(RingKind.Fruit, Pets.Cat),
        new(RingKind.Cake, Pets.Cat),
        new(RingKind.Cake, Pets.Cat, BathToys.Whale),
        new(RingKind.Fruit, Pets.Penguin, BathToys.Whale),
        new(RingKind.Brick, Pets.Penguin, BathToys.Whale),
        new(RingKind.Brick, Pets.Penguin, BathToys.Duck),
        new(RingKind.Cake, Pets.Dragon, BathToys.Duck),
        new(RingKind.Fruit, Pets.Dragon, BathToys.Octopus),
        new(RingKind.Brick, Pets.Unicorn, BathToys.Octopus),
    ];

    /// <summary>After the last one all but the first follow again.</summary>
    public static Chapter Of(int levelIndex)
    {
        int number = levelIndex / Levels;
        return All[number < All.Length ? number : 1 + (number - 1) % (All.Length - 1)];
    }
}
