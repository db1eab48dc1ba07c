namespace Quandrel.Application.GameInitialization;

using Quandrel.Utils;

/// <summary>Names a game. Spelling, case, spaces and dashes make no difference; an identifier without a text equals none.</summary>
public readonly struct GameId(string? value) : IEquatable<GameId>
{
    /// <summary>The text exactly as it was given.</summary>
    public readonly Option<string> Value = value.ToOption();

    public static bool operator ==(GameId a, GameId b) => a.Equals(b);

    public static bool operator !=(GameId a, GameId b) => !a.Equals(b);

    /// <summary>Keeps the plain letters and digits of a text, in their case.</summary>
    public static string ToUnifiedString(string text) =>
        text.All(char.IsAsciiLetterOrDigit) ? text : string.Concat(text.Where(char.IsAsciiLetterOrDigit));

    public bool Equals(GameId other)
    {
        foreach (string text in Value)
            foreach (string otherText in other.Value)
                return ToUnifiedString(text).Equals(ToUnifiedString(otherText), StringComparison.OrdinalIgnoreCase);
        return false;
    }

    public override bool Equals(object? other) => other is GameId id && Equals(id);

    public override int GetHashCode() => Value.HasValue ? ToString().GetHashCode() : 0;

    /// <summary>The text that save records keep: letters and digits in lower case, or nothing.</summary>
    public override string ToString() => Value.Match(static text => ToUnifiedString(text).ToLowerInvariant(), static () => "");
}
