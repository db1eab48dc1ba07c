namespace Quandrel.Prototype;

/// <summary>What the keys at the end of a level do. A key without an action is left out.</summary>
public sealed record EndKeys
{
    public Action? Next { get; init; }

    public Action? Again { get; init; }

    public Action? Leave { get; init; }

    /// <summary>For levels that the prototypes' host plays: on to the next one, or out.</summary>
    public static EndKeys WonLevel { get; } = new() { Next = () => End(true, false), Leave = () => End(true, true) };

    /// <summary>The same level once more, or out.</summary>
    public static EndKeys LostLevel { get; } = new() { Again = () => End(false, false), Leave = () => End(false, true) };

    private static void End(bool completed, bool leaves) => PrototypeMainBehaviour.Instance.EndLevel(completed, leaves);
}
