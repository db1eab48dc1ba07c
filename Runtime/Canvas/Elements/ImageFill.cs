namespace Quandrel.Runtime;

/// <summary>How an image fills up with its amount.</summary>
public enum ImageFill : byte
{
    /// <summary>Always whole.</summary>
    None,
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,

    /// <summary>Clockwise from the top.</summary>
    Radial,
}
