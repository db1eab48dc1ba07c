namespace Quandrel.FuseSprint.Character;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What becomes of him: he takes others in, grows, tumbles away, or melts into the one who runs to the end.</summary>
public sealed partial class RunnerCharacter
{
    private const float SlideSeconds = 0.3f, PunchSeconds = 0.3f, JumpSeconds = 0.4f, JumpHeight = 3, ParticlesAfter = 0.3f;
    private const float SizePerPower = 0.05f, SizeSeconds = 0.4f, ShrinkSeconds = 0.5f, MostSpin = 9, Brake = 1.2f;
    private const int Sparks = 50;

    private static readonly Vector3 DeathTorque = new(-5000, 500, 1000), Squash = new(-0.2f, 0.5f, -0.2f);

    private Tween? _finalGrowth;

    public void TakeDamageAndDie()
    {
        _animator.Trigger(ANIM_TRIGGER_TAKE_DAMAGE);
        _rigidBody.IsKinematic = false;
        _rigidBody.Locked = Axes.None;
        SetFriction();
        _rigidBody.AddTorque(DeathTorque);
        var spin = _rigidBody.Spin;
        if (spin.Length() > MostSpin) _rigidBody.Spin = Vector3.Normalize(spin) * MostSpin;       // so that one sees him tumble
        _rigidBody.Drag = _rigidBody.SpinDrag = Brake;      // beside the track nothing else would stop him
        _hasDied = true;
    }

    /// <summary>His equal slides into him, and he is worth both, also when a gate has doubled him meanwhile.</summary>
    public async Task AbsorbAndGrow(RunnerCharacter absorb, CancellationToken ct)
    {
        absorb.BelongTo(this);
        await absorb.Transform.TweenLocalMove(Vector3.Zero, SlideSeconds).Finished(ct);
        absorb.Object.Destroy();
        if (Object != null) await Grow(GetPower() * 2, ct);
    }

    public async Task Grow(int power, CancellationToken ct)
    {
        SetPower(power);
        _visualLevel.Value++;
        _mergeParticles.Emit(Sparks, GetShooterColor());
        _look.KillTweens(complete: true);
        await _look.TweenPunchScale(Squash, PunchSeconds, 1, 0.2f).Finished(ct);
    }

    public void ActivateFinalRunVisuals()
    {
        Wear(_finalMaterial);
        _rigidBody.Locked |= Axes.MoveY;
        UpdateFinalRunSize();
    }

    /// <summary>Only the last growth ends here: meanwhile he may be on his way to the middle of the track.</summary>
    public void UpdateFinalRunSize()
    {
        _finalGrowth?.Kill();
        _finalGrowth = Transform.TweenScale(1 + SizePerPower * GetPower(), SizeSeconds);
    }

    public void FinalJumpInto(RunnerCharacter centre)
    {
        centre.ShowFinalMerge(DestroyToken).Forget();
        DisconnectFromAndConnectNeighbors();
        BelongTo(centre);
        Transform.TweenLocalJump(Vector3.Zero, JumpHeight, JumpSeconds).OnComplete(() =>
        {
            centre.SetPower(centre.GetPower() + GetPower());
            centre.UpdateFinalRunSize();
            Object.Destroy();
        });
    }

    public void RevertBackToNormal()
    {
        HidePowerText();
        Shrink(DestroyToken).Forget();
    }

    private async Task ShowFinalMerge(CancellationToken ct)
    {
        await Wait.Seconds(ParticlesAfter, ct);
        _mergeParticles.Emit(Sparks, _finalColor);
    }

    private async Task Shrink(CancellationToken ct)
    {
        Transform.KillTweens();
        await Transform.TweenScale(1, ShrinkSeconds).Finished(ct);
        Wear(_defaultMaterial);
        _skinnedMeshRenderer.Colour = _levelColors[0];
        _mergeParticles.Emit(Sparks, Lighten(_levelColors[0], Lighter));
    }

    private void Wear(Material material) => (_skinnedMeshRenderer.Colour, _skinnedMeshRenderer.Cover) = (material.Colour, material.Cover);

    /// <summary>From now on another runner carries him, and he touches nothing.</summary>
    private void BelongTo(RunnerCharacter other)
    {
        _collider.Enabled = _trigger.Enabled = false;
        _rigidBody.Enabled = false;
        Object.SetParent(other.Object);
    }
}
