namespace Quandrel.Application.Ads.SDK;

using Quandrel.Utils;

/// <summary>Whether a video was watched to its reward, and if not, why.</summary>
public readonly struct RewardedVideoResult(bool isSuccess, Option<string> error)
{
    public bool IsSuccess { get; } = isSuccess;

    public Option<string> Error { get; } = error;

    public override string ToString() =>
        $"RewardedVideoResult: {(IsSuccess ? "Success" : "Failed")}{Error.Match(static error => $" {error}", static () => "")}";
}
