namespace Pellomar.Game.Home.Shop;

/// <summary>A slot whose offer is bought once, and then shrinks away.</summary>
public abstract class LimitedSlot : Abs_Slot
{
    protected const float Edge = 18;

    protected LimitedSlot(int ID, float width, float height) : base(ID, width, height) => Add(ParentSloty.OfSize(width, height));

    /// <summary>The item that it lies in, if any.</summary>
    protected ItemPromo? parentItem { get; set; }

    /// <summary>All that is seen of it.</summary>
    protected Element ParentSloty { get; } = new("content");

    /// <summary>After a purchase that failed, the page may change again.</summary>
    protected static void HandleFailure(PurchaseOutcome outcome)
    {
        ShowFailure(outcome);
        HomeBoutiqueSprite.WaitFinAnim = false;
        HomeBoutiqueSprite.DoReinitPromos();
    }

    /// <summary>Shows the slot while its offer is on sale.</summary>
    /// <returns>Whether it is.</returns>
    protected bool ShowIfOnSale(bool onSale, string price, float exitDuration = 0.25f)
    {
        parentItem?.UpdatePapaSiPasOffres(HasPrix: !onSale || price != "", disableLoader: !onSale);
        ParentSloty.KillTweens();
        ParentSloty.IgnoresPointer = !onSale;
        if (onSale)
        {
            ParentSloty.Active = true;
            ParentSloty.Scale = Vector2.One;
        }
        else
        {
            ParentSloty.ScaleTo(0, exitDuration, Ease.InBack).Then(() => ParentSloty.Active = false);
        }

        return onSale;
    }

    /// <summary>The thanks stay for a moment after the delivery; then the page closes the gap.</summary>
    protected IEnumerator<Wait> DegageLoffreDansXSec()
    {
        yield return Wait.Until(static () => !HomeBoutiqueSprite.WaitFinAnim);
        yield return Wait.For(2.5f);

        if (ID >= 1 && parentItem.IsAlive())
        {
            parentItem.ScaleTo(0, 0.45f, Ease.InBack);
            yield return Wait.For(0.5f);
        }

        HomeBoutiqueSprite.DoReinitPromos();
    }
}
