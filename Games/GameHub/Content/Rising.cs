namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets things shoot up out of the floor, one after the other, whenever its object is switched on.</summary>
internal sealed class Rising : Component
{
    private const float Seconds = .7f, Between = .22f;

    public required Transform[] _things;

    protected override void OnEnabled()
    {
        for (int i = 0; i < _things.Length; i++)
        {
            var size = _things[i].LocalScale;
            _things[i].KillTweens();
            _things[i].TweenScale(size, Seconds).From(size with { Y = 0 }).Delay(i * Between).Ease(Ease.OutBack);
        }
    }
}
