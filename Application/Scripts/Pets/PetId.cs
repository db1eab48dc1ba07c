/*
 * Wraps an optional text as a pet's key, with equality and hash both taken from that text, so that
 * it can serve in dictionaries.
 */
namespace Quandrel.Application.Pets;

using Quandrel.Utils;

/// <summary>Names a pet. An identifier without a text equals none.</summary>
public readonly struct PetId(string? value) : IEquatable<PetId>
{
    public readonly Option<string> Value = value.ToOption();

    public static bool operator ==(PetId a, PetId b) => a.Equals(b);

    public static bool operator !=(PetId a, PetId b) => !a.Equals(b);

    public bool Equals(PetId other) => Value.IsValueEqualTo(other.Value);

    public override bool Equals(object? other) => other is PetId id && Equals(id);

    /// <summary>
    /// An id without a text hashes to 0.
    /// </summary>
    public override int GetHashCode() => Value.Match(static text => text.GetHashCode(), static () => 0);
}
