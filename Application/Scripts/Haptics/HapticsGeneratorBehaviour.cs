/*
 * Forwards requests, such as those of HapticsButtonBehaviour, to the controller that Setup hands
 * over, and drops them while there is none.
 */
namespace Quandrel.Application.Haptics;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Lets other components of its object vibrate; silent until its screen runs.</summary>
public sealed class HapticsGeneratorBehaviour : Component, IHapticsGenerator
{
    /// <summary>
    /// Looping over the option makes the call once or not at all, which takes the place of a null
    /// check.
    /// </summary>
    private Option<IHapticsController> _hapticsController;

    public void Setup(IHapticsController hapticsController) => _hapticsController = hapticsController.ToOption();

    public void LightFeedback()
    {
        foreach (var haptics in _hapticsController) haptics.LightFeedback();
    }

    public void MediumFeedback()
    {
        foreach (var haptics in _hapticsController) haptics.MediumFeedback();
    }

    public void HeavyFeedback()
    {
        foreach (var haptics in _hapticsController) haptics.HeavyFeedback();
    }
}
