using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>A sheet with two faces: places for cards, and the cards to fill one of them with.</summary>
public abstract class FicheAPlaces<T> : FicheDeLIle<T> where T : FicheAPlaces<T>, new()
{
    private readonly GrilleDeCartes parentDeck;

    protected FicheAPlaces(string titre) : base(titre) => Corps.Avec(parentChoix, parentDeck = new(MontrerLesPlaces));

    protected Column parentChoix { get; } = new(24) { Width = Theme.LargeurContenu };

    protected override void Remplir() => MontrerLesPlaces();

    /// <summary>Turns to the cards, and back once one is chosen.</summary>
    /// <inheritdoc cref="GrilleDeCartes.Proposer"/>
    protected void Choisir(
        string question,
        Func<ModelFruitJoueur, bool> convient,
        Action<ModelFruitJoueur> choisie,
        Action? vider = null,
        Func<ModelFruitJoueur, bool>? canAfford = null)
    {
        parentChoix.Active = false;
        parentDeck.Active = true;
        parentDeck.Proposer(
            question, convient, choisie + (_ => MontrerLesPlaces()), vider is null ? null : vider + MontrerLesPlaces, canAfford);
    }

    private void MontrerLesPlaces()
    {
        parentChoix.Active = true;
        parentDeck.Active = false;
        Rafraichir();
    }
}
