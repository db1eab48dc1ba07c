namespace Quandrel.Playtest;

using System.Text.Json.Nodes;
using Quandrel.Application.SaveState;

/// <summary>
/// A script that plays the real game as a person would. A class of its own, found by its type and started by its name:
/// <c>./playtest NAME</c>.
/// </summary>
public abstract class Playthrough
{
    /// <summary>Every play-through begins at this moment, unless it wants another.</summary>
    public virtual DateTime Begins => new(2026, 1, 5, 10, 0, 0, DateTimeKind.Utc);

    public virtual int Seed => 1;

    /// <summary>What the player has from earlier visits, as the game stores it. None: a new player.</summary>
    protected virtual string? Save => null;

    /// <summary>Puts up what is played. That is the whole game, as it starts for its players.</summary>
    public virtual Task Start(CancellationToken ct)
    {
        if (Save is { } save) Store(save);
        return Desktop.GameStart.Begin(ct);
    }

    public abstract Task Play(Player player);

    /// <summary>Puts a save where the game finds it.</summary>
    public static void Store(string save) => File.WriteAllText(SaveStateFileAccess.SaveFilePath, save);

    /// <summary>What the game has stored by now.</summary>
    protected static JsonNode ReadSave() => JsonNode.Parse(File.ReadAllText(SaveStateFileAccess.SaveFilePath))!;
}
