namespace Quandrel.RampartRaise.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The colours of those who fight, and of what is nobody's.</summary>
public static class Sides
{
    public const int Player = 0, Nobody = 3;

    public static readonly Rgba[] Colours = [Palette.Blue, Palette.Red, Palette.Violet, 0xFFF0C8];
}
