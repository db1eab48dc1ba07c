namespace Quandrel.Application.UI;

/// <summary>
/// Whether something is shown that passes by itself: for as long, nothing is said to the player, and keys that cannot be pressed don't turn grey.
/// </summary>
public sealed class Interlude
{
    public bool IsOn { get; internal set; }
}
