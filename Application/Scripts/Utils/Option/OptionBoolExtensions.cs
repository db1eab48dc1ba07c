namespace Quandrel.Utils;

/// <summary>Answers that may be missing; a missing one is neither yes nor no.</summary>
public static class OptionBoolExtensions
{
    public static bool IsTrue(this Option<bool> option) => option.Is(true);

    public static bool IsValidFalse(this Option<bool> option) => option.Is(false);
}
