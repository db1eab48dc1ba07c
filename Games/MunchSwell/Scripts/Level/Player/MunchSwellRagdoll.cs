namespace Quandrel.MunchSwell.Level.Player;

using Quandrel.Runtime;

/// <summary>For those who work on models: V lets one go limp, B holds it again. Its leash is shown once it has come to rest.</summary>
public sealed class MunchSwellRagdoll : Component
{
    private const float BeforeLeash = 1;

    public required Animator _animator;
    public required SceneObject _leash;

    protected override void OnStarted()
    {
        Hold(true);
        _leash.SetActive(false);
        Tweens.After(BeforeLeash, () => _leash.SetActive(true)).For(this);
    }

    protected override void OnUpdate()
    {
        if (Input.IsPressed(Key.V))
        {
            _animator.Enabled = false;
            Hold(false);
        }

        if (Input.IsPressed(Key.B)) Hold(true);
    }

    private void Hold(bool isHeld)
    {
        foreach (var body in Object.GetAllInChildren<Body>()) body.IsKinematic = isHeld;
    }
}
