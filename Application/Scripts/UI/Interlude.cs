namespace Quandrel.Application.UI;

/// <summary>Whether something is shown that passes by itself: for as long, the player gets no hints, and keys don't turn grey.</summary>
public sealed class Interlude
{
    public bool IsOn { get; internal set; }
}
