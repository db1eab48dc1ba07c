/*
 * Wraps an item's text id as an optional value, so that a missing id needs no null checks.
 * Equality, operators and hash code all rest on that value.
 */
namespace Quandrel.Application.Items;

using Quandrel.Utils;

/// <summary>Names an item of the home. An identifier without a text equals none.</summary>
public readonly struct ItemId(string? value) : IEquatable<ItemId>
{
    public readonly Option<string> Value = value.ToOption();

    public static bool operator ==(ItemId a, ItemId b) => a.Equals(b);

    public static bool operator !=(ItemId a, ItemId b) => !a.Equals(b);

    public bool Equals(ItemId other) => Value.IsValueEqualTo(other.Value);

    public override bool Equals(object? other) => other is ItemId id && Equals(id);

    /// <summary>
    /// Equal texts give equal hashes, which the inventory's dictionary needs for its keys; ids
    /// without a text share 0.
    /// </summary>
    public override int GetHashCode() => Value.Match(static text => text.GetHashCode(), static () => 0);

    public override string ToString() => Value.Match(static text => text, static () => "<no value>");

    public bool DoesValueEqual(string id) => Value.Is(id);
}
