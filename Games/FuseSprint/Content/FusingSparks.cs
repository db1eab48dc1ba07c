/*
 * Looks through the runner's direct children on each late update; a RunnerCharacter among them
 * means that a fusion is under way. Only a change of that state acts: at the start the flash
 * springs up and nine stars fly, at the end the flash shrinks away.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>A flash behind two runners who become one, and small stars that spray from them.</summary>
internal sealed class FusingSparks : Component
{
    private const int Each = 9;
    private const float FlashSize = .6f, FlashSeconds = .22f;

    /// <summary>Behind both heads, as we see them.</summary>
    private static readonly Vector3 FlashPlace = new(0, -.3f, -2.2f);

    private readonly Particles stars = new() { Style = SprintEffects.Fusing };
    private readonly SceneObject flash = new("Flash", FlashPlace, scale: 0) { SprintMeshes.Flash.Airy() };
    private bool isFusing;

    public required RunnerCharacter Runner { get; init; }

    protected override void OnCreated()
    {
        Object.Add(stars);
        Object.Add(flash);
    }

    protected override void OnLateUpdate()
    {
        bool fuses = false;
        foreach (var child in Runner.Object.Children) fuses |= child.Get<RunnerCharacter>() != null;
        if (fuses == isFusing) return;
        isFusing = fuses;
        // A tween still running from the last change would go on pulling the scale to its old
        // target.
        flash.Transform.KillTweens();
        flash.Transform.TweenScale(fuses ? FlashSize : 0, FlashSeconds).Ease(fuses ? Ease.OutBack : Ease.InQuad);
        if (fuses) stars.Emit(Each);
    }
}
