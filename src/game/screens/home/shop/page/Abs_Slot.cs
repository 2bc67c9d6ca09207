using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Shop;

/// <summary>One offer on show, with its button. It shows every change of its offer.</summary>
public abstract class Abs_Slot : Element
{
    /// <summary>The width and the gap with which three slots stand side by side.</summary>
    public const float FixedWidth = 320, Gap = 26;

    protected Abs_Slot(int ID, float width, float height)
    {
        this.ID = ID;
        Name = FormattableString.Invariant($"{GetType().Name} {ID}");
        Size = new(width, height);
    }

    /// <summary>Its place in its section.</summary>
    public int ID { get; }

    /// <summary>Shows the offer as it is now.</summary>
    public abstract void UpdateDatas();

    /// <summary>
    /// Runs a routine on the page, which is always active, while a slot is deactivated as soon as the player looks elsewhere.
    /// </summary>
    protected static void RunOnPage(IEnumerator<Wait> routine) => HomeBoutiqueSprite.instance?.Run(routine);

    /// <summary>
    /// Tells the player if the purchase has failed. Nothing when the shop has gone meanwhile: the player has left it for a duel, and knows.
    /// </summary>
    protected static void ShowFailure(PurchaseOutcome outcome)
    {
        if (outcome == PurchaseOutcome.Failed && HomeBoutiqueSprite.instance is not null)
            AffichageInfos.AfficheMessage(Texts.PurchaseFailed, TempsMonter: 2.5f);
    }

    /// <summary>
    /// Shows its new offer, and again at each of these events. Those of a former offer may still come: they only draw
    /// the slot anew.
    /// </summary>
    protected void Follow(params ReadOnlySpan<CustomEvent> changes)
    {
        foreach (var change in changes) change.AddListener(UpdateDatas);
        UpdateDatas();
    }
}
