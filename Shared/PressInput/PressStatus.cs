namespace Quandrel.Shared.PressInput;

/// <summary>What the finger does on the press area.</summary>
public enum PressStatus
{
    Down = 0,

    /// <summary>Just lifted.</summary>
    Up = 1,

    /// <summary>Nothing was pressed yet.</summary>
    Released = 2,
}
