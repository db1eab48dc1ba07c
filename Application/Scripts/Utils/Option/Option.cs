namespace Quandrel.Utils;

/// <summary>A value that may be missing. Read it with a loop, which runs once or not at all, or through the operations beside it.</summary>
public readonly struct Option<TValue>(TValue? value) : IEquatable<Option<TValue>>
{
    private readonly TValue _value = value!;
    private readonly bool _hasValue = value is not null;

    public bool HasValue => _hasValue;

    /// <summary>The first of two that is present.</summary>
    public static Option<TValue> operator |(Option<TValue> a, Option<TValue> b) => a._hasValue ? a : b;

    public static bool operator ==(Option<TValue> a, Option<TValue> b) => a.Equals(b);

    public static bool operator !=(Option<TValue> a, Option<TValue> b) => !a.Equals(b);

    /// <summary>Two absent options are equal, whatever their type says of its zero value.</summary>
    public bool Equals(Option<TValue> other) =>
        _hasValue == other._hasValue && (!_hasValue || EqualityComparer<TValue>.Default.Equals(_value, other._value));

    public override bool Equals(object? other) => other is Option<TValue> option && Equals(option);

    public override int GetHashCode() => _hasValue ? HashCode.Combine(_value) : 0;

    public Enumerator GetEnumerator() => new(_value, _hasValue);

    /// <summary>The cursor of one loop over an option.</summary>
    public struct Enumerator(TValue value, bool hasValue)
    {
        private bool _isDone = !hasValue;

        public TValue Current { get; } = value;

        public bool MoveNext()
        {
            if (_isDone) return false;
            return _isDone = true;
        }
    }
}
