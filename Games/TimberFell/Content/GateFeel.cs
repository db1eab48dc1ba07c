namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Opens the gate as soon as enough is sold, and shuts it for the next level.</summary>
public sealed class GateFeel : Component
{
    private const float Ajar = 8, Wide = 105, Seconds = 0.8f;
    private const int Stars = 34;

    public required SceneObject Exit { get; init; }
    public required Transform Left { get; init; }
    public required Transform Right { get; init; }
    public required SceneObject Padlock { get; init; }
    public required Particles Joy { get; init; }
    public required SoundGeneratorBehaviour Sounds { get; init; }

    private bool isOpen;

    protected override void OnStarted() => Swing(Ajar, 0.01f);

    protected override void OnUpdate()
    {
        if (Exit.ActiveSelf == isOpen) return;
        isOpen = !isOpen;
        Padlock.SetActive(!isOpen);
        Swing(isOpen ? Wide : Ajar, isOpen ? Seconds : 0.01f);
        if (!isOpen) return;
        Joy.Emit(Stars);
        Sounds.Play(SoundBook.Unlock);
    }

    private void Swing(float degrees, float seconds)
    {
        Left.TweenAngles(new(0, -degrees, 0), seconds).Ease(Ease.OutBack);
        Right.TweenAngles(new(0, 180 + degrees, 0), seconds).Ease(Ease.OutBack);
    }
}
