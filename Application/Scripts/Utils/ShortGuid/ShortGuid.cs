namespace Quandrel.Utils;

/// <summary>A random identifier with a text of 24 characters, as save records keep it. The default value is invalid.</summary>
public readonly struct ShortGuid : IEquatable<ShortGuid>
{
    private const int ByteCount = 16;

    private readonly Option<string> _value;

    private ShortGuid(string value) => _value = new(value);

    public bool IsValid => _value.HasValue;

    public static ShortGuid New() => FromGuid(Guid.NewGuid());

    public static ShortGuid FromGuid(Guid guid) => new(Convert.ToBase64String(guid.ToByteArray()));

    /// <summary>Reads a stored text; whatever is none gives the invalid identifier.</summary>
    public static ShortGuid FromShortGuidString(string? text)
    {
        Span<byte> bytes = stackalloc byte[ByteCount + 1];
        return text != null && Convert.TryFromBase64String(text, bytes, out int count) && count == ByteCount
            ? FromGuid(new(bytes[..ByteCount])) : default;
    }

    public Option<Guid> ToGuid() => _value.Map(static text => new Guid(Convert.FromBase64String(text)));

    public Option<string> ToStringOption() => _value;

    /// <summary>The text, or null of an invalid identifier.</summary>
    public override string? ToString() => _value.GetOrElse(null);

    /// <summary>Unlike <see cref="Equals(ShortGuid)"/>, takes two invalid identifiers for the same.</summary>
    public static bool operator ==(ShortGuid a, ShortGuid b) => a._value == b._value;

    public static bool operator !=(ShortGuid a, ShortGuid b) => !(a == b);

    /// <summary>An invalid identifier equals none, so that it never finds itself in a set.</summary>
    public bool Equals(ShortGuid other) => _value.IsValueEqualTo(other._value);

    public override bool Equals(object? other) => other is ShortGuid id && Equals(id);

    public override int GetHashCode() => _value.Match(static text => text.GetHashCode(), static () => 0);
}
