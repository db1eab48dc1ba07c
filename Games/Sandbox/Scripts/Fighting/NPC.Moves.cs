/*
 * Turns attacking, idling, moving, being hurt and dying into animator calls, in the manner that
 * animTriggers picks. What AnimAttack and AnimMove switch on stays on here until AnimIdle switches
 * it off.
 */
namespace SandBox;

/// <content>What it shows of all that. There are two manners: switches of one animator, or triggers of two.</content>
public sealed partial class NPC
{
    private const string Attacking = "Attacking";

    private void AnimAttack()
    {
        // Attacking is a latch: while it is on, repeated calls end here and Attack is not
        // triggered again.
        if (generalAnimator != null && generalAnimator.IsOn(Attacking)) return;
        if (!animTriggers) animator.Set("attacking", true);
        else if (generalAnimator != null)
        {
            generalAnimator.Trigger("Attack");
            generalAnimator.Set(Attacking, true);
        }
    }

    private void AnimIdle(bool stopsAttack)
    {
        if (animTriggers)
        {
            animator.Trigger("Idle A");
            if (generalAnimator == null) return;
            generalAnimator.Trigger("Idle");
            // With stopsAttack false the latch stays on, so the next AnimAttack still does
            // nothing.
            if (stopsAttack) generalAnimator.Set(Attacking, false);
            return;
        }

        animator.Set("moving", false);
        animator.Set("running", false);
        if (stopsAttack) animator.Set("attacking", false);
    }

    private void AnimMove(bool run)
    {
        if (animTriggers) animator.Trigger(run ? "Run" : "Walk");
        else animator.Set(run ? "running" : "moving", true);
    }

    private void AnimDamage() => animator.Trigger(animTriggers ? "Bounce" : "Take Damage");

    private void AnimDie()
    {
        // With triggers, death plays on generalAnimator alone; if that is null, nothing is shown.
        if (!animTriggers) animator.Trigger("Die");
        else if (generalAnimator != null) generalAnimator.Trigger("Die");
    }
}
