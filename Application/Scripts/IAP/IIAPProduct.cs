namespace Quandrel.Application.IAP;

/// <summary>Anything that the store sells.</summary>
public interface IIAPProduct
{
    /// <summary>The store's name for it; save records know it by the same.</summary>
    string ProductId { get; }
}
