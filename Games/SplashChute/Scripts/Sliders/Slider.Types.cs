namespace Quandrel.SplashChute;

using System.Numerics;
using Quandrel.Runtime;

public sealed partial class Slider
{
    public enum RaceEndReason
    {
        ReachedGoal = 0,
        Crashed = 1,
    }

    public enum SlideEndReason
    {
        ReachedGoal = 0,
        EnteredFlight = 1,
        Killed = 2,
    }

    public enum FlyEndReason
    {
        ReachedGoal = 0,
        EnteredSlide = 1,
        Crashed = 2,
    }

    /// <summary>Steers a racer.</summary>
    public interface INavigator
    {
        void ResetSlideXOffset(float initialValue);

        /// <summary>Units from the middle of the chute.</summary>
        float GetTargetSlideXOffset();

        void ResetFlightRotation(float initialValue);

        /// <summary>The heading in degrees.</summary>
        float GetTargetFlightRotation();

        bool IsAllowedToFly();

        /// <summary>Units a second.</summary>
        float TargetSlidingSpeed();
    }

    /// <summary>Who follows the race.</summary>
    public interface ICallbacks
    {
        void OnStartedSliding(Slider slider);

        void OnStartedFlying(Slider slider);

        /// <returns>Where he is to land in the pool, and the colour of its water.</returns>
        (Vector3 SplashPosition, Rgba WaterFogColor) OnSliderStartedFinalJump(Slider slider);

        void OnSliderApproachFinalJump(Slider slider);
    }
}
