namespace Quandrel.BoltTwist.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The lifted screw shakes its head when it is to go where it can't: only a free hole will do.</summary>
internal sealed class Refusal : Component
{
    private const float Seconds = .4f, Aside = .16f;

    private Screw? lifted;

    public required BoltTwistEngine Engine { get; init; }
    public required SoundSource Sounds { get; init; }

    protected override void OnLateUpdate()
    {
        var finger = Input.Pointer;
        bool isRefused = finger.IsPressed && lifted != null && lifted == Engine.SelectedScrew && !Input.IsOverElement(finger.Position);
        lifted = Engine.SelectedScrew;
        if (!isRefused) return;
        Sounds.Play(SoundBook.Error, .6f);
        var head = lifted!.Object.Find("Flying")!.Transform;
        head.CompleteTweens();
        head.TweenPunchPosition(new(Aside, 0, 0), Seconds, 6, .6f);
    }
}
