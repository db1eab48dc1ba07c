namespace Quandrel.Runtime;

/// <summary>A tween of one value from where it is, or from a given start, to its target value.</summary>
public abstract class Tween<T> : Tween where T : struct
{
    private protected T Start, Goal;
    private protected bool HasStart;

    /// <summary>Starts from this value instead of the present one, and applies it at once.</summary>
    public Tween<T> From(T value)
    {
        StartAt(value);
        Write(value);
        return this;
    }

    /// <summary>Goes on from where it is to another value: in its full time again, or at its speed.</summary>
    public abstract void Redirect(T to);

    internal void StartAt(T value) => (Start, HasStart) = (value, true);

    private protected abstract void Write(T value);
}
