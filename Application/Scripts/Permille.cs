/*
 * Wraps an int count of thousandths so that shares can be added, subtracted and compared without
 * fractions. The operators work on the raw count and return new values; nothing is clamped, so 200
 * minus 500 gives -300.
 */
namespace Quandrel.Application;

/// <summary>An amount in thousandths; it may lie below nothing and beyond the whole.</summary>
public readonly struct Permille(int perMille) : IEquatable<Permille>
{
    public static readonly Permille Whole = new(1000);

    public readonly int Permilles = perMille;

    public static Permille operator +(Permille a, Permille b) => new(a.Permilles + b.Permilles);

    /// <summary>
    /// The plain number counts thousandths, not wholes: Whole + 5 is 1005.
    /// </summary>
    public static Permille operator +(Permille a, int b) => new(a.Permilles + b);

    public static Permille operator -(Permille a, Permille b) => new(a.Permilles - b.Permilles);

    public static Permille operator -(Permille a, int b) => new(a.Permilles - b);

    public static bool operator <(Permille a, Permille b) => a.Permilles < b.Permilles;

    public static bool operator >(Permille a, Permille b) => a.Permilles > b.Permilles;

    public static bool operator <=(Permille a, Permille b) => a.Permilles <= b.Permilles;

    public static bool operator >=(Permille a, Permille b) => a.Permilles >= b.Permilles;

    public static bool operator ==(Permille a, Permille b) => a.Permilles == b.Permilles;

    public static bool operator !=(Permille a, Permille b) => a.Permilles != b.Permilles;

    public bool Equals(Permille other) => this == other;

    public override bool Equals(object? other) => other is Permille permille && this == permille;

    /// <summary>
    /// Built from the same field as the equality operator, so equal amounts share a hash.
    /// </summary>
    public override int GetHashCode() => Permilles.GetHashCode();
}
