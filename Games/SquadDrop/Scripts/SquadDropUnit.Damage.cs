/*
 * Takes health from a unit and leads it from its last blow to its removal. Takedamage flashes a
 * survivor white and hands the others to Die, which strikes the unit off the engine's list at
 * once, though its object lies on the field for two seconds more and sinks during a third. _dead
 * lets this happen once, and the fighting half reads it to stop. Setup has to run before the first
 * blow, for _engine and _coat come from there.
 */
namespace Quandrel.SquadDrop;

using System.Numerics;
using Quandrel.Runtime;

/// <content>Blows, and the end.</content>
public sealed partial class SquadDropUnit
{
    private const float SECONDS_TO_FLASH = .1f, SECONDS_TO_CALM = .5f;
    private const float FALL_FORCE = 10, FALL_RADIUS = 1, SECONDS_TO_FADE = .5f, SECONDS_LYING = 2, SECONDS_TO_SINK = 1, GRAVE = -1;
    private const int BASE_COINS = 20;
    private const float COIN_DELAY = .05f, BASE_BAR = 2.3f;

    private bool _dead;
    private GenericHealthBar? _healthBar;

    /// <summary>What each part of it looks like while nobody strikes.</summary>
    private readonly Dictionary<MeshRenderer, Rgba> _colours = [];

    /// <summary>The dead feel nothing any more.</summary>
    public void Takedamage(float damage, Transform attacker)
    {
        if (_dead) return;
        // Comes before the subtraction, so the bar starts from the health before the first blow:
        // with 10 health and a blow of 1 it is made with 10, then set to 9. Without a bar engine
        // it stays null, and the next blow tries again.
        if (_healthBar == null) ShowHealthBar();
        _health -= damage;
        if (_health <= 0) Die(attacker.Position);
        else FlashWhite();
        _takeDamageEffect?.Create(Transform.Position, Quaternion.Identity);
        if (_healthBar != null) _healthBar.UpdateBar(_health);
    }

    /// <summary>In the colour of its side; that of a base is larger.</summary>
    private void ShowHealthBar()
    {
        if (!GenericHealthBarEngine.Exists(out var bars)) return;
        _healthBar = bars.CreateHealthBar(_healtBarPoint ?? Transform, _health, _engine.GetTeamColor(_playerTeam, dead: false));
        if (_base) _healthBar.Transform.LocalScale *= BASE_BAR;
    }

    private void Die(Vector3 forcePoint)
    {
        // Set before anything else, so that a further blow is turned away at the top of
        // Takedamage.
        _dead = true;
        Transform.KillTweens(complete: true);       // who falls while he still grows lies there full-grown
        _engine.RemoveUnit(this);
        if (_animator != null)
        {
            _animator.Set("moving", false);
            _animator.Set("Incapacitated", true);
            _animator.Trigger("Take Damage");
            // A unit with an animator tumbles under physics, its axes unlocked; one without
            // shrinks to nothing.
            if (Get<Body>() is { } body)
            {
                (body.IsKinematic, body.Locked) = (false, Axes.None);
                body.AddExplosion(FALL_FORCE, forcePoint, FALL_RADIUS);
            }
        }
        else Transform.TweenScale(0, SECONDS_TO_FADE);

        if (_base) _engine.GameOver(_playerTeam);
        if (!_playerTeam && GenericCoinUI.Exists(out var coins))
            coins.AddCoinFromWorld(Transform.Position, _base ? BASE_COINS : 1, _base ? 1 : 0, COIN_DELAY, startDelay: 0);
        Fade();
        Tweens.After(SECONDS_LYING, Sink).For(this);
    }

    /// <summary>Its colours turn white, and back.</summary>
    private void FlashWhite()
    {
        foreach (var part in Object.GetAllInChildren<MeshRenderer>())
        {
            part.CompleteTweens();
            // The resting colour is noted at the first blow and kept. A second blow in the middle
            // of a flash would otherwise read a half-white colour and return to that.
            if (!_colours.TryGetValue(part, out var colour)) _colours[part] = colour = part.Colour;
            Tweens.Sequence().Append(part.TweenColour(Rgba.White, SECONDS_TO_FLASH)).Append(part.TweenColour(colour, SECONDS_TO_CALM)).For(part);
        }
    }

    private void Fade()
    {
        // A flash still running would go on changing the colours under the fade, so it is finished
        // first. Parts that never flashed are not in the table.
        foreach (var part in _colours.Keys) part.CompleteTweens();
        _coat.OutlineWidth = 0;
        _coat.TweenCover(_engine.GetTeamColor(_playerTeam, dead: true), SECONDS_TO_FADE);
        if (_deadMaterial is not { } material) return;
        foreach (var renderer in Object.GetAllInChildren<MeshRenderer>()) renderer.SharedMaterial = material;
    }

    private void Sink()
    {
        if (Get<Body>() is { } body) body.IsKinematic = true;       // or the ground would hold it up
        Transform.TweenScale(0, SECONDS_TO_SINK);
        Transform.TweenMoveY(GRAVE, SECONDS_TO_SINK).Ease(Ease.Linear).OnComplete(Object.Destroy);
    }
}
