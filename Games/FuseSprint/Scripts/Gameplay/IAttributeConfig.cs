namespace Quandrel.FuseSprint.Gameplay;

/// <summary>What an upgrade costs, and what it brings.</summary>
public interface IAttributeConfig
{
    /// <summary>By the level that was reached before.</summary>
    IReadOnlyList<int> UpgradeCosts { get; }

    /// <summary>By so much the price rises with each level beyond the list.</summary>
    int InterpolationConstant { get; }

    float IncreasePerUpgrade { get; }

    /// <summary>The strength of whoever has bought nothing.</summary>
    float BaseValue { get; }
}
