namespace Quandrel.Runtime;

using R3;

/// <summary>Whether the player has the game before them. The window tells; tests may, too.</summary>
public sealed class Attention
{
    /// <summary>False while another window has the keyboard.</summary>
    public ReactiveProperty<bool> HasFocus { get; } = new(true);

    /// <summary>True while the window is minimised: the last frame before the game stands still.</summary>
    public ReactiveProperty<bool> IsPaused { get; } = new(false);

    /// <summary>
    /// Asked when the player wants to close the window. False keeps it open, for somebody who still has a question and ends the game himself.
    /// </summary>
    public Func<bool> MayClose { get; set; } = static () => true;

    public static Attention Current => World.Current.Get<Attention>();
}
