namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a guest lets hear: a word with every feeling that rises over the head, and now and then a bite.</summary>
public sealed class TableTalk : Component
{
    private const float WordVolume = 0.8f, BiteVolume = 0.55f, Shortest = 2.5f, Longest = 6;

    public required Particles[] Feelings { get; init; }

    /// <summary>Active while he eats.</summary>
    public required SceneObject Crumbs { get; init; }

    private Ears? ears;
    private int shown;
    private float bite = Longest;

    protected override void OnStarted() => ears = Scenes.Find<Ears>();

    protected override void OnUpdate()
    {
        if (ears == null) return;
        int now = 0;
        foreach (var feeling in Feelings) now += feeling.Count;
        if (now > shown) ears.Hear(SoundBook.Villager, Transform.Position, WordVolume);
        shown = now;
        if (!Crumbs.IsActive || (bite -= Clock.Delta) > 0) return;
        bite = Dice.Range(Shortest, Longest);
        ears.Hear(SoundBook.Crunch, Transform.Position, BiteVolume);
    }
}
