namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;

/// <summary>
/// What a creature shows of what it does, in the words of either kind of figure: one animator that knows switches, or two that know triggers.
/// </summary>
/// <param name="General">The second animator: it moves the whole of the figure, the first one its parts.</param>
public readonly record struct CreatureMoves(Animator Animator, Animator? General, bool KnowsTriggers)
{
    private const string Attacking = "Attacking";

    public void Move(bool run)
    {
        if (KnowsTriggers) Animator.Trigger(run ? "Run" : "Walk");
        else Animator.Set(run ? "running" : "moving", true);
    }

    /// <summary>Not again before the last attack has hit.</summary>
    public void Attack()
    {
        if (General != null && General.IsOn(Attacking)) return;
        if (!KnowsTriggers) Animator.Set("attacking", true);
        else if (General != null)
        {
            General.Trigger("Attack");
            General.Set(Attacking, true);
        }
    }

    /// <summary>The attack has hit: the next one may follow.</summary>
    public void EndAttack()
    {
        if (General != null) General.Set(Attacking, false);
    }

    public void Rest(bool stopsAttack = true)
    {
        if (KnowsTriggers)
        {
            Animator.Trigger("Idle A");
            if (General != null) General.Trigger("Idle");
            if (stopsAttack) EndAttack();
            return;
        }

        Animator.Set("moving", false);
        Animator.Set("running", false);
        if (stopsAttack) Animator.Set("attacking", false);
    }

    public void Flinch() => Animator.Trigger(KnowsTriggers ? "Bounce" : "Take Damage");

    public void Die()
    {
        if (!KnowsTriggers) Animator.Trigger("Die");
        else if (General != null) General.Trigger("Die");
    }
}
