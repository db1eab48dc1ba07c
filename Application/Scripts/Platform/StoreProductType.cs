namespace Quandrel.Application.Platform;

/// <summary>How often something can be bought.</summary>
public enum StoreProductType
{
    Consumable,
    NonConsumable,
}
