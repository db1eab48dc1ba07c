namespace Quandrel.Application.PremiumIAPBundle;

/// <summary>Names the service that sells the premium bundles.</summary>
public interface IPremiumIAPBundleController;
