namespace Quandrel.GrillRush;

/// <summary>What a hand, a pile or a station holds.</summary>
public enum CarryableItemType
{
    Nothing = 0,
    Burger = 1,
    Trash = 2,
    BurgerBox = 3,

    /// <summary>Only asked for, never carried: takes whatever there is.</summary>
    Anything = 4,
}
