-- A picture of what is new.

ShopPicture = class()

function ShopPicture:Show(texture) self.picture.Texture = texture end
