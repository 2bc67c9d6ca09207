/*
 * Draws one training place as a card, with its frame, caption and button chosen by the slot's
 * state and its face by the fruit in the slot. The constructor gives the same action to the button
 * and to the card around it. Show may be called repeatedly and sets each changing part anew; when
 * a countdown ends, the card only calls onFinished and leaves redrawing to whoever supplied it.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>One place of the training camp. All of it is one button.</summary>
internal sealed class TrainingItem : Image
{
    private const float width = 288;

    private readonly Label caption = TextPresets.Brown(size: 30).OnOneLine(width - 28).CenteredOn(Align.Top, 0, -42);
    private readonly CardFace face = new CardFace { HasCost = false }.At(Align.Center, 0, 26);
    private readonly Image sign = Icons.Create("", 96);
    private readonly Label time = TextPresets.Brown(size: Theme.NameText).OnOneLine(width - 28).CenteredOn(Align.Bottom, 0, 70);
    private readonly Button button;
    private readonly Action onFinished;

    /// <param name="onFinished">Called when the training time is over.</param>
    public TrainingItem(Action onTouch, Action onFinished) : base(Frames.CreamRow, "place")
    {
        this.onFinished = onFinished;
        Fill = Fill.Sliced;
        Size = new(width, 470);
        button = new Button("", ButtonColor.Gold, onTouch, width - 32).CenteredOn(Align.Bottom, 0, 68);
        this.With(caption, face.With(sign), time, button).WhenClicked(onTouch);
    }

    public void Show(IACSlotEntrainement slot)
    {
        var state = IACCampEntrainement.GetEtatSlot(slot.position);
        (Source, sign.Source, caption.Text, button.Color, button.Text) = state switch
        {
            EtatSlotEntrainement.COMMANDABLE => (Frames.CreamRow, "ui/icon-plus", Texts.FreePlace,
                Chillies.GetPriceColor(IACCampEntrainement.CoutEntrainement, IACCampEntrainement.CoutEntrainementBaguette), Texts.Train),
            EtatSlotEntrainement.EN_COURS => (Frames.MyRow, "", Texts.TrainingPlace, ButtonColor.Grey, ""),
            EtatSlotEntrainement.PRET => (Frames.GoldRow, "", Texts.ReadyPlace, ButtonColor.Blue, Texts.CollectCopies),
            _ => ("frames/well-cream", Icons.Padlock, Texts.ExtraPlace, ItemPotFicheChampi.StoreTint,
                ItemPotFicheChampi.StorePrice(ModelPaiements.OffreIACSlotTrain)),
        };
        // The slot's fruit decides here, not the state: a number below 1 means that nobody trains,
        // so the sign lies over an empty face. Otherwise the fruit is shown with the player's
        // level, or 0 if the player has no entry for it.
        sign.Active = slot.no_fruit < 1;
        if (sign.Active) face.Clear("island/place-empty");
        else face.Show(slot.no_fruit, isMushroom: false, ModelFruitsJoueur.GetFruitJoueur(slot.no_fruit)?.niv ?? 0);

        // Hiding the button makes room for the time, but the card still takes clicks, so onTouch
        // can also run during training.
        button.Active = state != EtatSlotEntrainement.EN_COURS;
        button.Click.vibre = state == EtatSlotEntrainement.PRET;
        if (state == EtatSlotEntrainement.EN_COURS) time.CountDown(slot.echeance, onEnd: onFinished);
        else time.Freeze("");
    }
}
