namespace Quandrel.GameHub.House.Visitors;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <inheritdoc cref="VisitorCalloutUIHandle"/>
public sealed class VisitorCalloutUIRoot : UIRoot<VisitorCalloutUIHandle>
{
    /// <summary>It springs open from so small, and can be read from the first moment on.</summary>
    private const float Small = .7f;

    private const float PopTime = .2f, ReadingTime = 2;

    public required CanvasGroup _messageContainer;
    public required Label _messageLabel;

    protected override void Init() => (_messageContainer.Alpha, _messageContainer.Transform.LocalScale) = (0, new(Small));

    /// <summary>What is said meanwhile is lost.</summary>
    protected override async Task Idle(CancellationToken ct)
    {
        while (true)
        {
            _messageLabel.Text = await UIHandle.Messages.FirstAsync(ct);
            _messageContainer.Alpha = 1;
            await Pop(1).Ease(Ease.OutBack).Finished(ct);
            await Wait.Seconds(ReadingTime, ct);
            await Pop(Small).Finished(ct);
            _messageContainer.Alpha = 0;
        }
    }

    protected override bool HandleAndroidBackButton() => false;

    private Tween Pop(float size) => _messageContainer.Transform.TweenScale(new Vector3(size), PopTime);
}
