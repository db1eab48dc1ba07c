namespace Quandrel.Application.ExampleFeatureName;

/// <summary>The smallest feature with a screen. Copy its two folders to begin a new one; nothing binds this one.</summary>
public interface IExampleFeatureNameController
{
    /// <summary>Stays open until cancelled.</summary>
    Task ShowUI(CancellationToken ct);
}
