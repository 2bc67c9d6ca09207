/*
 * Drives a CarteDeck through a change of card. Out fades the old card, In loads the new one with
 * Init and drops it from above, and InComplete settles whether it can be clicked. carteWaiting
 * holds the new id from Out to InComplete and is null otherwise.
 */
namespace Pellomar.Game.Home.Deck;

/// <summary>Makes its card a place of the deck: the old card fades, and the new one drops in, each place a little after the last.</summary>
public sealed class CarteInDeck(int position, bool isChampi) : Component<CarteDeck>
{
    private int? carteWaiting;

    public int Position => position;

    public CarteDeck carteDeck => Owner;

    /// <param name="id">Below 1 for an empty place.</param>
    public void ChangeCarte(int id, bool anim)
    {
        // Asking again for the id under way does not restart its animation; once it has landed,
        // the same id is loaded afresh.
        if (carteWaiting == id) return;

        Interrupt();
        if (anim) Out(id);
        else
        {
            Owner.Init(id, isChampi, position);
            Owner.Look.Alpha = 1;
        }
    }

    public void Hide()
    {
        Interrupt();
        Owner.Look.Alpha = 0;
    }

    private static void SelectFirstUpgradable()
    {
        // Places land 0.05 s apart but wait 0.1 s, so several can be pending; the first clears the
        // flag and the rest stop here.
        if (!CarteDeck.MustSelectFisrstCarteUpgradableInDeck) return;

        CarteDeck.MustSelectFisrstCarteUpgradableInDeck = false;
        HomeDeckSprite.SelectFisrtUpgradableInDeck();
    }

    private void Interrupt()
    {
        carteWaiting = null;
        Owner.KillTweens();
        // A drop cut short would leave the card above its place.
        Owner.Position = Owner.TargetPosition;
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
        // Place 0 starts at once, place 3 after 0.15 s.
        var delay = position * 0.05f;
        Owner.Init(id, isChampi, position);
        Owner.Y = Owner.TargetPosition.Y + Theme.WorldUnit;
        Owner.MoveYTo(Owner.TargetPosition.Y, 0.3f, Ease.OutBack).After(delay);
        Owner.FadeAllTo(1, 0.3f).After(delay).Then(InComplete);
    }

    private void InComplete()
    {
        carteWaiting = null;
        Owner.CancelAfficheForUpgrade();
        Owner.clickable = Owner.IsSelectable();
        if (Owner.clickable && CarteDeck.MustSelectFisrstCarteUpgradableInDeck) After(0.1f, SelectFirstUpgradable);
    }
}
