/*
 * Turns triggers and contacts into calls on one Slider, whose race loop acts on the marks they
 * leave. The kinds are tested one after another without else, so one object can have several
 * effects.
 */
namespace Quandrel.SplashChute;

using Quandrel.Runtime;

/// <summary>Notices what a racer touches, and tells him.</summary>
public sealed class SliderCharacterCollider : Component, ITriggerEnter, ICollisionEnter
{
    public required Slider _slider;

    public void OnTriggerEnter(Collider other)
    {
        var met = other.Object;
        if (met.Get<SliderCharacterCollider>() is { } character) _slider.CollideWith(character._slider);
        if (met.Get<SlideSpeedBoost>() is not null) _slider.SpeedUp();
        if (met.Get<SlideJumpPad>() is not null) _slider.JumpPad();
        if (met.Get<SlideObstacle>() is { } obstacle)
        {
            _slider.SlowDown();
            obstacle.Die();
        }

        if (met.Get<ColliderEvents>() is { } area) Enter(area);
        // A row without a free slot leaves the last recommendation standing.
        if (met.Get<SlideObject>() is { ShouldNPCsAvoidObjects: true } row && row.GetFreeSlot() is { } free)
            _slider.SetRecommendedXPositionFromSlideObjectsAhead(free.Transform.LocalPosition.X);
    }

    public void OnCollisionEnter(in Impact impact)
    {
        if (impact.Other.Object.Get<ColliderEvents>() is { IsFailArea: true }) _slider.DieOnSurface(impact.Normal, impact.Point);
    }

    private void Enter(ColliderEvents area)
    {
        // Only the first match counts: an area that is both fail and goal fails him.
        if (area.IsFailArea) _slider.Fail();
        else if (area.IsGoalArea) _slider.MarkAsReadyForFinalJump();
        else if (area.IsFinalJumpAproach) _slider.ApproachFinalJump();
    }
}
