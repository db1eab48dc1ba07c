namespace Quandrel.Walker;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A board that creaks below every step, and what is said at the end, whichever it is.</summary>
public sealed class SneakFeel : Component
{
    private const float EndSeconds = 1.6f, Reach = .6f;

    private bool wasSwinging;
    private float since;

    public required WalkerCharacter Walker { get; init; }
    public required SoundSource Source { get; init; }
    public required SceneObject Lost { get; init; }
    public required SceneObject Done { get; init; }

    /// <summary>What is said of the end.</summary>
    public required Label Word { get; init; }

    /// <summary>Below it: how near he came.</summary>
    public required Label Near { get; init; }

    /// <summary>Nobody walks on from there.</summary>
    public required float CakeAt { get; init; }

    /// <summary>Shows him with the cake, and those who wait for it.</summary>
    public required VirtualCamera Feast { get; init; }

    protected override void OnUpdate()
    {
        if (wasSwinging && !Walker.IsSwinging)
        {
            Source.Pitch = Dice.Range(.7f, 1.1f);
            Source.Play(SoundBook.Step);
        }

        wasSwinging = Walker.IsSwinging;
        if (Walker.IsDead)
        {
            since += Clock.Delta;
            if (since < EndSeconds || Lost.ActiveSelf) return;
            Source.Pitch = 1;
            Source.Play(SoundBook.Fail, .8f);
            bool hasWoken = Scenes.FindAll<StepableItem>().Exists(static item => item.IsStepped && item._reaction == ReactionType.die);
            Word.Text = hasWoken ? "Woof!" : "Whoops!";
            int steps = Math.Max((int)MathF.Ceiling(CakeAt - Reach - Walker._hips.Position.Z), 1);
            Near.Text = steps == 1 ? "1 step from the cake!" : $"{steps} steps from the cake!";
            Lost.SetActive(true);
        }
        else if (!Done.ActiveSelf && !Walker.IsSwinging && Walker._hips.Position.Z > CakeAt - Reach)
        {
            Source.Pitch = 1;
            Source.Play(SoundBook.Success);
            Walker._animator.Trigger("Pleased");
            Done.SetActive(true);
        }
        else if (Done.ActiveSelf && Feast.Priority <= 0) WalkerCharacter.Prefer(Feast);      // his last step has asked for the kitchen once more
    }
}
