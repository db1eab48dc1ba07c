/*
 * Wraps the text that identifies a hat, so that hats compare by that text and can be keys of a
 * dictionary.
 */
namespace Quandrel.Application.Hats;

using Quandrel.Utils;

/// <summary>Names a hat. An identifier without a text equals none.</summary>
public readonly struct HatId(string? value) : IEquatable<HatId>
{
    public readonly Option<string> Value = value.ToOption();

    public static bool operator ==(HatId a, HatId b) => a.Equals(b);

    public static bool operator !=(HatId a, HatId b) => !a.Equals(b);

    public bool Equals(HatId other) => Value.IsValueEqualTo(other.Value);

    public override bool Equals(object? other) => other is HatId id && Equals(id);

    /// <summary>
    /// Must agree with Equals, as HatsController looks hats up by it; an id without a text hashes
    /// to 0.
    /// </summary>
    public override int GetHashCode() => Value.Match(static text => text.GetHashCode(), static () => 0);
}
