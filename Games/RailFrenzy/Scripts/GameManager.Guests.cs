namespace Quandrel.RailFrenzy;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Who rides along, what they pay, and how it ends.</summary>
public sealed partial class GameManager
{
    private const int Seats = 3, Fare = 5, CoinsOfGem = 10;
    private const float GemDelay = .7f;

    public int passangers;
    private int _delivered, _coinsPaid;

    public required Label levelCount, passengerCount, StationPassangers, StationEarnings, gameOverGems;

    /// <summary>Plays whenever it is shown.</summary>
    public required SceneObject StationPrompt;
    public required EndScreen gameOverPopup;
    public required SceneObject earnedGemsUI;

    /// <summary>Of this ride.</summary>
    public int coins => purse.CoinCount;

    private GenericCoinUI purse => GenericCoinUI.Instance!;

    public void UpdateUI() => (levelCount.Text, passengerCount.Text) = (totalLevel.ToInvariantString(), passangers.ToInvariantString());

    /// <summary>Takes the next seat, in a new car when there is none. Who was still in the air when the train came to the station is there at
    /// once.</summary>
    public void AddPassanger()
    {
        if (train.grid.levelName == CellGrid.STATION)
        {
            Deliver(1);
            return;
        }

        passangers++;
        if (passangerCapacity == 0)
        {
            CreateTrainCar();
            passangerCapacity = Seats;
            trainsCarsToCreate++;
        }

        ShowPassanger(passangerCapacity);
        ref var seat = ref TrainCars[^1].passangers[--passangerCapacity];
        seat.boarded = true;
        UpdateUI();
        Report(Happening.Boarded, seat.model.Transform.Position);
    }

    /// <param name="index">Of a seat in the last car, counted from 1.</param>
    public void ShowPassanger(int index) => TrainCars[^1].passangers[index - 1].model.SetActive(true);

    public void CreateCoin(Vector3 position, int amount) => TweenCoin(position, amount);

    public void TweenCoin(Vector3 position, int amount)
    {
        purse.AddCoinFromWorld(position, amount, 0, 0, 0);
        Report(Happening.Coin, position);
    }

    /// <summary>Ten coins are a gem. The train may go on behind the message, but nothing is paid twice.</summary>
    public void GameOver()
    {
        if (gameOverPopup.Object.ActiveSelf) return;
        foreach (var car in TrainCars) car.resetTrain();
        stuck = TrainCars.Count > 0;
        int gems = (coins - _coinsPaid) / CoinsOfGem;
        _coinsPaid += gems * CoinsOfGem;
        gameOverPopup.Show($"Level {totalLevel}");
        earnedGemsUI.SetActive(gems > 0);
        gameOverGems.Text = "+" + gems.ToInvariantString();
        m.AddGemsAnimated(gameOverGems.Transform.Position, gems, GemDelay);
        Report(Happening.Stopped, train.Transform.Position);
    }

    private void DepositPassangers()
    {
        StationPrompt.SetActive(false);
        StationPrompt.SetActive(true);
        _delivered = 0;
        Deliver(passangers);
        passangers = 0;
        UpdateUI();
        Report(Happening.Arrived, train.Transform.Position);
    }

    private void Deliver(int guests)
    {
        _delivered += guests;
        StationPassangers.Text = _delivered.ToInvariantString() + " passangers delivered";
        StationEarnings.Text = (_delivered * Fare).ToInvariantString();
        purse.ChangeCoinCount(guests * Fare);
    }
}
