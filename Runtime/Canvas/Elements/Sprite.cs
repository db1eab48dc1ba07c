namespace Quandrel.Runtime;

/// <summary>A picture that an image can show: an icon of the sheet, by name.</summary>
public sealed record Sprite(string Icon)
{
    public static implicit operator Sprite(string icon) => new(icon);
}
