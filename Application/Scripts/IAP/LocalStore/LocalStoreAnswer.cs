namespace Quandrel.Application.IAP.LocalStore;

/// <summary>What becomes of an order.</summary>
public enum LocalStoreAnswer
{
    Yes,
    Later,
    No,
}
