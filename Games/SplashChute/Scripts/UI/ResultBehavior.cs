/*
 * Fills one row of the results: name, kill count and place, each set by its own call. Enabling the
 * row draws a random flag and character icon and lets it spring open; setting the place later
 * resizes it and makes it spring again.
 */
namespace Quandrel.SplashChute.UI;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>One racer in the list of results.</summary>
public sealed class ResultBehavior : Component
{
    private const float Seconds = 0.5f;
    /// <summary>
    /// Scale of the row by place; the third keeps its plain size of 1.
    /// </summary>
    private const float First = 1.1f, Second = 1.05f, Other = 0.9f;

    public required Sprite[] _flags;

    /// <summary>One of them is shown; only his own, once it is known whose row it is.</summary>
    public required Sprite[] _characterIcons;

    public required Image _flagImage, _characterImage;
    public required Label _racerName, _killCount, _placementText;
    public required CanvasGroup _canvasGroup;
    public required SceneObject _firstPlace, _secondPlace, _thirdPlace, _otherPlace;

    public void SetName(string name) => _racerName.Text = name;

    public void SetKillCount(int count) => _killCount.Text = count.ToInvariantString();

    /// <param name="index">0 for the first place.</param>
    public void SetPodiumPlacementIndex(int index)
    {
        // Index 1 shows the second mark at 1.05; index 3 shows the common mark at 0.9 with the
        // text "4th". The first three marks get no text here.
        var (mark, size) = index switch { 0 => (_firstPlace, First), 1 => (_secondPlace, Second), 2 => (_thirdPlace, 1), _ => (_otherPlace, Other) };
        mark.SetActive(true);
        if (index > 2) _placementText.Text = (index + 1).ToInvariantString() + "th";
        Transform.CompleteTweens();     // it is still springing open
        Transform.LocalScale = new(size);
        // Comes after the new size is set, so that the spring starts from that size.
        Animate(1);
    }

    public void Animate(float scale)
    {
        _canvasGroup.TweenFade(1, Seconds);
        Transform.TweenPunchScale(new Vector3(scale), Seconds, 5, 0.5f);
    }

    protected override void OnEnabled()
    {
        // Drawn anew whenever the row is enabled; both arrays need at least one sprite.
        _flagImage.Sprite = _flags[Dice.Next(_flags.Length)];
        _characterImage.Sprite = _characterIcons[Dice.Next(_characterIcons.Length)];
        Animate(1);
    }

    protected override void OnDisabled() => Transform.KillTweens();
}
