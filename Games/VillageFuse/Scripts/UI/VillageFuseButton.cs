/*
 * A press runs _repeatingAction at once and starts Repeat, which runs it again each time _seconds
 * have passed; release or disabling stops the routine.
 */
namespace Quandrel.VillageFuse;

using Quandrel.Runtime;

/// <summary>Acts at once when it is pressed, and again and again while it is held.</summary>
public sealed class VillageFuseButton : Component, IPointerDownHandler, IPointerUpHandler
{
    public float _seconds = .2f;
    public required Action _repeatingAction;

    private Routine? _repeating;

    public void OnPointerDown(PointerEvent e)
    {
        // Without a Control the pattern does not match, and the press counts.
        if (Get<Control>() is { CanInteract: false }) return;
        _repeatingAction();
        (_repeating ??= new(this)).Start(Repeat);
    }

    public void OnPointerUp(PointerEvent e) => _repeating?.Stop();

    protected override void OnDisabled() => _repeating?.Stop();

    private async Task Repeat(CancellationToken ct)
    {
        float time = 0;
        while (true)
        {
            await Wait.NextFrame(ct);
            time += Clock.Delta;
            if (time < _seconds) continue;
            _repeatingAction();
            // Drops the surplus: with frames of .15 s and _seconds at .2, it acts every .3 s.
            time = 0;
        }
    }
}
