/*
 * Turns what he does into animator calls: one-shot triggers if animTriggers is set, else switches
 * that stay on. With triggers, attacks and death go to generalAnimator alone, and are not shown
 * where it is null. AnimateIdle ends the other moves in both modes.
 */
using Quandrel.Runtime;

/// <content>What he shows while he does it, in the words of either kind of animator.</content>
public sealed partial class NPC
{
    private const string Attacking = "Attacking";

    private void AnimateWalk()
    {
        if (animTriggers) animator.Trigger("Walk");
        else animator.Set("moving", true);
    }

    private void AnimateRun()
    {
        if (animTriggers) animator.Trigger("Run");
        else animator.Set("running", true);
    }

    /// <summary>Not again before the last attack has hit.</summary>
    private void AnimateAttack()
    {
        // With triggers, a second call returns here until AnimateIdle has cleared the flag set
        // below.
        if (generalAnimator != null && generalAnimator.IsOn(Attacking)) return;
        if (!animTriggers) animator.Set("attacking", true);
        else if (generalAnimator != null)
        {
            generalAnimator.Trigger("Attack");
            generalAnimator.Set(Attacking, true);
        }
    }

    private void AnimateIdle()
    {
        if (animTriggers)
        {
            animator.Trigger("Idle A");
            if (generalAnimator == null) return;
            generalAnimator.Trigger("Idle");
            // Lets AnimateAttack through again; otherwise it would keep returning early.
            generalAnimator.Set(Attacking, false);
        }
        else
        {
            // Walking, then running, leaves both switches on, so all three are cleared together.
            foreach (string move in (ReadOnlySpan<string>)["moving", "running", "attacking"]) animator.Set(move, false);
        }
    }

    private void AnimateHit() => animator.Trigger(animTriggers ? "Bounce" : "Take Damage");

    private void AnimateDeath()
    {
        if (!animTriggers) animator.Trigger("Die");
        else if (generalAnimator != null) generalAnimator.Trigger("Die");
    }
}
