using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>A sheet with two faces: places for cards, and the cards to fill one of them with.</summary>
public abstract class PlacesSheet<T> : IslandSheet<T> where T : PlacesSheet<T>, new()
{
    private readonly CardPicker parentDeck;

    protected PlacesSheet(string title) : base(title) => Body.With(parentChoix, parentDeck = new(ShowPlaces));

    protected Column parentChoix { get; } = new(24) { Width = Theme.ContentWidth };

    protected override void Populate() => ShowPlaces();

    /// <summary>Turns to the cards, and back once one is chosen.</summary>
    /// <inheritdoc cref="CardPicker.Ask"/>
    protected void Choose(
        string question,
        Func<ModelFruitJoueur, bool> isAllowed,
        Action<ModelFruitJoueur> chosen,
        Action? clear = null,
        Func<ModelFruitJoueur, bool>? canAfford = null)
    {
        parentChoix.Active = false;
        parentDeck.Active = true;
        parentDeck.Ask(
            question, isAllowed, chosen + (_ => ShowPlaces()), clear is null ? null : clear + ShowPlaces, canAfford);
    }

    private void ShowPlaces()
    {
        parentChoix.Active = true;
        parentDeck.Active = false;
        Refresh();
    }
}
