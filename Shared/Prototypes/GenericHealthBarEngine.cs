/*
 * Creates each bar from one template under its own object and sets it up to follow the given
 * transform.
 */
namespace Quandrel;

using Quandrel.Runtime;

/// <summary>Makes the health bars of a scene, and holds them.</summary>
public sealed class GenericHealthBarEngine : SingletonBehaviour<GenericHealthBarEngine>
{
    public required Template<GenericHealthBar> _healthBarTemplate;

    /// <summary>
    /// SetUp keeps this health as the maximum too: created with 30, the bar measures later values
    /// against 30.
    /// </summary>
    public GenericHealthBar CreateHealthBar(Transform trackedTransform, float currentHealth)
    {
        var bar = _healthBarTemplate.Create(Object);
        bar.SetUp(trackedTransform, currentHealth);
        return bar;
    }

    public GenericHealthBar CreateHealthBar(Transform trackedTransform, float currentHealth, Rgba color)
    {
        var bar = _healthBarTemplate.Create(Object);
        bar.SetUp(trackedTransform, currentHealth, color);
        return bar;
    }
}
