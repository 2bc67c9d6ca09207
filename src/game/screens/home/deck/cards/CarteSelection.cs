using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The card that waits for its place in the deck: at rest under the question, or under the pointer.</summary>
public sealed class CarteSelection : Element
{
    private readonly CardFace face = new();
    private readonly Label txtNom = TextPresets.Gold(size: Theme.NameText).Within(360, 140).AlignedLeft();
    private readonly Touch touch;

    public CarteSelection() : base("card-to-place")
    {
        Size = face.Size;
        this.With(face, txtNom.At(Align.Left, Width + Theme.BigGap));

        // Over the place of the deck that grows under it.
        Add(new SortGroup { Order = 10 });
        touch = Attach(new Touch());
    }

    /// <summary>Where it rests.</summary>
    public required Element NormalParent { get; init; }

    /// <summary>Where it is dragged.</summary>
    public required Element InDragParent { get; init; }

    public bool IsDragging { get; private set; }

    public Vector2 RestPosition
    {
        get;
        set
        {
            field = value;
            if (!IsDragging) Position = value;
        }
    }

    public void Init(int idCarte, bool isChampi) =>
        txtNom.Text = face.Show(ModelFruitsJoueur.GetCarteJoueur(idCarte, isChampi)!).Card!.nom;

    public void StartDrag()
    {
        if (IsDragging) return;

        HomeDeckSprite.CarteSelectDrag();
        SetHeld(true);
    }

    public void StopDrag()
    {
        if (!IsDragging) return;

        SetHeld(false);
        this.MoveTo(RestPosition, 0.25f, Ease.OutCubic);
    }

    // While it is held the pointer goes through it, to the places of the deck.
    private void SetHeld(bool held)
    {
        IsDragging = IgnoresPointer = held;
        txtNom.Active = !held;
        this.KillTweens();
        SetParent(held ? InDragParent : NormalParent);
        touch.ChangeScale(held ? 1.15f : 1);
    }

    private sealed class Touch : BoutonSpriteTuned
    {
        private CarteSelection Card => (CarteSelection)Owner;

        protected override void OnPointerDown() => Card.StartDrag();

        protected override void OnLateUpdate()
        {
            if (!Card.IsDragging) return;

            Card.Position = Card.InDragParent.FromScreen(Input.Position);

            // Another window has taken the focus: the card was not dropped where it happens to be.
            if (Input.Pointer.Phase == PointerPhase.Cancelled) HomeDeckSprite.StopDragCarteSelect();
            else if (!Input.IsDown) HomeDeckSprite.CarteSelectUp();
        }
    }
}
