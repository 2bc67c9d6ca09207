/*
 * Swaps the card shown at one place of the deck, at once or animated. ChangeCarte first breaks off
 * any swap under way; an animated one then runs through Out, In and InComplete, each started by
 * the end of the one before. The new card is filled in between the fades, while the old one is
 * invisible.
 */
namespace Pellomar.Game.Home.Deck;

/// <summary>Makes its card a place of the deck: the old card fades, and the new one drops in, each place a little after the last.</summary>
public sealed class CarteInDeck(int position, bool isChampi) : Component<CarteDeck>
{
    /// <summary>
    /// The id on its way in, null at rest. It lets a repeated request for that card pass without a
    /// restart.
    /// </summary>
    private int? carteWaiting;

    public int Position => position;

    public CarteDeck carteDeck => Owner;

    /// <param name="id">Below 1 for an empty place.</param>
    public void ChangeCarte(int id, bool anim)
    {
        if (carteWaiting == id) return;

        Interrompre();
        if (anim) Out(id);
        else
        {
            Owner.Init(id, isChampi, position);
            Owner.Look.Alpha = 1;
        }
    }

    public void Hide()
    {
        Interrompre();
        Owner.Look.Alpha = 0;
    }

    private static void SelectFirstUpgradable()
    {
        // Tested again because several places may have scheduled this call; the first clears the
        // flag and the others return.
        if (!CarteDeck.MustSelectFisrstCarteUpgradableInDeck) return;

        CarteDeck.MustSelectFisrstCarteUpgradableInDeck = false;
        HomeDeckSprite.SelectFisrtUpgradableInDeck();
    }

    private void Interrompre()
    {
        carteWaiting = null;
        Owner.KillTweens();
        // A broken-off drop would otherwise leave the card beside its place.
        Owner.Position = Owner.Place;
    }

    private void Out(int id)
    {
        carteWaiting = id;
        Owner.Deselect();
        Owner.clickable = false;
        Owner.CancelAfficheForUpgrade();
        Owner.FadeAllTo(0, 0.1f).Then(() => In(id));
    }

    private void In(int id)
    {
        // Place 0 starts at once, place 4 after 4 × 0.05 = 0.2 s.
        var delai = position * 0.05f;
        Owner.Init(id, isChampi, position);
        Owner.Y = Owner.Place.Y + Theme.UniteMonde;
        Owner.MoveYTo(Owner.Place.Y, 0.3f, Ease.OutBack).After(delai);
        Owner.FadeAllTo(1, 0.3f).After(delai).Then(InComplete);
    }

    private void InComplete()
    {
        carteWaiting = null;
        Owner.CancelAfficheForUpgrade();
        // Stricter than Init, which leaves an undiscovered card clickable.
        Owner.clickable = Owner.IsSelectable();
        if (Owner.clickable && CarteDeck.MustSelectFisrstCarteUpgradableInDeck) After(0.1f, SelectFirstUpgradable);
    }
}
