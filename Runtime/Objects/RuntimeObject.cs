namespace Quandrel.Runtime;

using System.Diagnostics.CodeAnalysis;

/// <summary>Whatever can be destroyed: scene objects and their components. Once destroyed it reads as none.</summary>
public abstract class RuntimeObject
{
    /// <summary>True from the end of the frame in which it was destroyed.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>True as soon as its destruction is asked for; searches skip it from then on, references still answer.</summary>
    public abstract bool IsMarked { get; }

    public static bool operator ==(RuntimeObject? a, RuntimeObject? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(RuntimeObject? a, RuntimeObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}

/// <summary>The test for "none" that works through interfaces and generics, too.</summary>
public static class RuntimeObjectExtensions
{
    public static bool IsAlive([NotNullWhen(true)] this object? value) => value is RuntimeObject item ? !item.IsDestroyed : value is not null;
}
