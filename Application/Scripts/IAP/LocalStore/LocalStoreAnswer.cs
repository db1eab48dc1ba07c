namespace Quandrel.Application.IAP.LocalStore;

/// <summary>What the player answers to the local store.</summary>
public enum LocalStoreAnswer
{
    No,
    Later,
    Yes,
}
