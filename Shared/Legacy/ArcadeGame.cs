namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;

/// <summary>
/// A small game that is nothing but its scenes, and is entered through the arcade. It says so itself, beside its scenes:
/// <c>new ArcadeGame(SCENE, "Wall Jumper", new(Toy)).Register()</c>.
/// </summary>
/// <param name="Scene">The key of the scene that it begins with.</param>
/// <param name="Name">What the player reads.</param>
/// <param name="Toy">Stands for it on its landing in the tree: on y = 0, at most 1.6 wide and 1.8 tall, with its front towards -z.</param>
public sealed record ArcadeGame(string Scene, string Name, Template Toy)
{
    private const string Label = "ArcadeGame";

    /// <summary>It has screens of its own to begin again and to leave; otherwise the arcade lays a key for it over the game.</summary>
    public bool HasOwnEnd { get; init; }

    /// <summary>All of them, by name.</summary>
    public static IReadOnlyList<ArcadeGame> All
    {
        get
        {
            var all = new List<ArcadeGame>();
            foreach (string address in Assets.GetAddresses(Label))
            {
                using var game = Assets.Load<ArcadeGame>(address);
                all.Add(game.Result);
            }

            all.Sort(static (one, other) => string.CompareOrdinal(one.Name, other.Name));
            return all;
        }
    }

    public void Register() => Assets.Register($"{Label}/{Scene}", () => this, Label);
}
