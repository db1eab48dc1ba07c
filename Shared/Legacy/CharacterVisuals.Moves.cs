/// <summary>What the figure can do. What its animator does not know is left out.</summary>
public sealed partial class CharacterVisuals
{
    public const string ANIM_BOOL_DEAD = "Dead";
    public const string ANIM_BOOL_FLY = "Fly";
    public const string ANIM_BOOL_MOVING = "moving";
    public const string ANIM_TRIGGER_DIE_AGAINST_SURFACE = "DieAgainstSurface";
    public const string ANIM_TRIGGER_SLIDE_TAKE_DAMAGE = "Slide Take Damage";
    public const string ANIM_TRIGGER_SWIM = "Swim";
    public const string ANIM_TRIGGER_SLIDE = "Slide";
    public const string ANIM_TRIGGER_JUMP = "Jump";
    /// <summary>
    /// Shares its name with ANIM_BOOL_FLY, yet AnimFly pulls it as a trigger, while SetMoving
    /// clears the switch.
    /// </summary>
    public const string ANIM_TRIGGER_FLY = "Fly";
    private const string Sitting = "Sitting", Appear = "Player Appear";

    public void AnimMove() => SetMoving(true);

    public void AnimStopMove() => SetMoving(false);

    public void AnimFly() => Trigger(ANIM_TRIGGER_FLY);

    public void AnimJump() => Trigger(ANIM_TRIGGER_JUMP);

    public void AnimSlide() => Trigger(ANIM_TRIGGER_SLIDE);

    public void AnimSwim() => Trigger(ANIM_TRIGGER_SWIM);

    public void AnimSlideTakeDamage() => Trigger(ANIM_TRIGGER_SLIDE_TAKE_DAMAGE);

    public void AnimDieAgainstSurface() => Trigger(ANIM_TRIGGER_DIE_AGAINST_SURFACE);

    public void AnimAppear()
    {
        if (animator != null) animator.Play(Appear);
    }

    public void AnimSit() => Switch(Sitting, true);

    public void AnimReset()
    {
        // Only these two switches are cleared; moving and Fly keep their state until AnimMove or
        // AnimStopMove is called.
        Switch(ANIM_BOOL_DEAD, false);
        Switch(Sitting, false);
    }

    /// <summary>Restarts the effect.</summary>
    public void ShowBoostParticle()
    {
        if (particleBoost == null) return;
        // Switching on what is already on would change nothing, so it goes off first.
        particleBoost.Object.SetActive(false);
        particleBoost.Object.SetActive(true);
    }

    private void SetMoving(bool isMoving)
    {
        Switch(ANIM_BOOL_MOVING, isMoving);
        // Runs for starting and for stopping alike: either one ends the Fly switch.
        Switch(ANIM_BOOL_FLY, false);
    }

    private void Switch(string name, bool on)
    {
        // Reaches the animator of the present figure only. SetCharacter puts another in its place,
        // so a switch set before has to be set again for the new figure.
        if (animator != null) animator.Set(name, on);
    }

    private void Trigger(string name)
    {
        if (animator != null) animator.Trigger(name);
    }
}
