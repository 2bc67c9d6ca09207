using Pellomar.App;
using Pellomar.Gallery;

GalleryScenes.Register();
return Launch.Run(args, "Pellomar gallery", firstScene: "Basket");
